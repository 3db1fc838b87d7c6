/*
 * Adds drag input to two angles, holds them within limits and sets them as the local rotation of
 * the object. While there is no input on the screen, each frame draws both the angles and the
 * rotation back, the rotation towards the one that Initialize stored.
 */
#include "game/UI/Widgets/FingerMovementTracker.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Device/InputSystem.h"

namespace Kelvane::Orvo {

REFLECT(FingerMovementTracker, sensitivityMultiplier, snapBackSpeedInMetersPerSecond, maxUpAngle, maxDownAngle, maxLeftAngle, maxRightAngle)

void FingerMovementTracker::Initialize(float sensitivity, float snapBackSpeed, float maxUp, float maxDown, float maxLeft, float maxRight,
                                       bool invertsHorizontal, bool invertsVertical) {
    initialRotation = Host().LocalRotation();
    sensitivityMultiplier = sensitivity;
    snapBackSpeedInMetersPerSecond = snapBackSpeed;
    maxUpAngle = maxUp;
    maxDownAngle = maxDown;
    maxLeftAngle = maxLeft;
    maxRightAngle = maxRight;
    isHorizontalAxisInverted = invertsHorizontal;
    isVerticalAxisInverted = invertsVertical;
}

void FingerMovementTracker::OnDragAxisHandler(float xAxis, float yAxis) {
    const float degrees = sensitivityMultiplier * engine::Clock::DeltaTime();
    // The limits are given as positive numbers, and the minus makes the lower bound. With a
    // sensitivity of 100, a frame of 0.02 seconds and an axis of 0.5, the angle changes by 1
    // degree.
    xRotation = std::clamp(xRotation + (isVerticalAxisInverted ? -yAxis : yAxis) * degrees, -maxUpAngle, maxDownAngle);
    yRotation = std::clamp(yRotation + (isHorizontalAxisInverted ? xAxis : -xAxis) * degrees, -maxLeftAngle, maxRightAngle);
    Host().SetLocalEulerAngles({xRotation, yRotation, 0});
}

void FingerMovementTracker::OnUpdate() {
    if (InputSystem::HasOngoingOnScreenInput()) return;
    // A share of the way that remains, so the return slows down towards its end. At a speed of 3
    // and a frame of 0.02 seconds it is 0.06, and an angle of 20 becomes 18.8.
    const float share = snapBackSpeedInMetersPerSecond * engine::Clock::DeltaTime();
    // The angles shrink along with the rotation; otherwise the next drag would jump back to where
    // the last one ended.
    xRotation = engine::Lerp(xRotation, 0, share);
    yRotation = engine::Lerp(yRotation, 0, share);
    Host().SetLocalRotation(engine::Slerp(Host().LocalRotation(), initialRotation, share));
}

}  // namespace Kelvane::Orvo
