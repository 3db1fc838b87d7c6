/*
 * Takes the rest pose at the start and then sets the element off from it by a cosine of the clock,
 * up to `distance` to either side.
 */
#include "game/UI/Animations/MovingFeedback.h"

#include "engine/core/Clock.h"

namespace Kelvane::Orvo {

REFLECT(MovingFeedback, image, vertically, horizontally, distance, speed)

void MovingFeedback::OnStarted() { rest.Capture(Moved()); }

void MovingFeedback::OnUpdate() {
    if (!vertically && !horizontally) return;
    const engine::Vector3 direction = horizontally ? engine::RIGHT : engine::UP;
    Moved().SetLocalPosition(rest.position + direction * (distance * std::cos(speed * engine::Clock::Time())));
}

}  // namespace Kelvane::Orvo
