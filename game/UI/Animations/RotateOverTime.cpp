/*
 * Adds each frame's share of the turn to the angles that the object has now, so the speed does not
 * hang on the frame rate.
 */
#include "game/UI/Animations/RotateOverTime.h"

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(RotateOverTime, axis, degreesPerSecond)

void RotateOverTime::SetParameters(const engine::Vector3& newAxis, float newDegreesPerSecond) {
    axis = newAxis;
    degreesPerSecond = newDegreesPerSecond;
}

void RotateOverTime::OnUpdate() {
    // With the defaults a frame of 0.02 seconds adds -0.5 degrees about z.
    Host().SetLocalEulerAngles(Host().LocalEulerAngles() + axis * degreesPerSecond * engine::Clock::DeltaTime());
}

}  // namespace Kelvane::Orvo
