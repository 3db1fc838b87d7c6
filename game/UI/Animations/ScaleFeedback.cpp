/*
 * Takes the rest pose at the start, then sweeps the scale to and fro and holds the element at its
 * captured place.
 */
#include "game/UI/Animations/ScaleFeedback.h"

#include "engine/core/Clock.h"

namespace Kelvane::Orvo {

REFLECT(ScaleFeedback, image, speed, scaleFactor, useDefaultScale)

void ScaleFeedback::OnStarted() {
    rest.Capture(Scaled());
    if (!useDefaultScale) rest.scale = {1, 1, 1};
}

void ScaleFeedback::OnUpdate() {
    Scaled().SetLocalPosition(rest.position);
    // PingPong runs from 0 to 1 and back, so a speed of 0.5 gives a cycle of 4 seconds that starts
    // at the multiplied size.
    Scaled().SetLocalScale(engine::Lerp(rest.scale * scaleFactor, rest.scale, engine::PingPong(speed * engine::Clock::Time(), 1)));
}

}  // namespace Kelvane::Orvo
