#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Lets the player look around with a finger while the camera rides along; the view comes back when the finger lifts.
class FingerMovementTracker final : public engine::Component {
public:
    REFLECTED;
    // The view comes back to the rotation that the object has now. Angles in degrees.
    void Initialize(float sensitivity, float snapBackSpeed, float maxUp, float maxDown, float maxLeft, float maxRight,
                    bool invertsHorizontal, bool invertsVertical);
    void OnDragAxisHandler(float xAxis, float yAxis);

private:
    void OnUpdate() override;

    float sensitivityMultiplier = 100, snapBackSpeedInMetersPerSecond = 3;
    float maxUpAngle = 25, maxDownAngle = 25, maxLeftAngle = 150, maxRightAngle = 150;
    bool isHorizontalAxisInverted = false, isVerticalAxisInverted = false;
    float xRotation = 0, yRotation = 0;
    engine::Quaternion initialRotation{1, 0, 0, 0};
};

}  // namespace Kelvane::Orvo
