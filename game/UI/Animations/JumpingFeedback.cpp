/*
 * Each frame lifts the element by up to 4.2 above its rest place and flattens it by up to 0.1;
 * both follow one swing, so they peak together.
 */
#include "game/UI/Animations/JumpingFeedback.h"

#include "engine/core/Clock.h"

namespace Kelvane::Orvo {

REFLECT(JumpingFeedback, image)

void JumpingFeedback::OnUpdate() {
    engine::SceneObject& object = image ? *image : Host();
    if (!rest.IsKnown(object)) return;
    // The absolute value keeps the element from sinking below its rest place; one jump takes pi /
    // 5, about 0.63 on the clock.
    const float swing = std::abs(std::cos(5 * engine::Clock::Time()));
    object.SetLocalPosition(rest.position + engine::UP * (4.2f * swing));
    object.SetLocalScale(rest.scale - engine::UP * (0.1f * swing));
}

void JumpingFeedback::OnDisabled() {
    engine::SceneObject& object = image ? *image : Host();
    if (!rest.IsKnown(object)) return;
    object.SetLocalPosition(rest.position);
    object.SetLocalScale(rest.scale);
}

}  // namespace Kelvane::Orvo
