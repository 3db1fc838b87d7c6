/*
 * Declares the per-frame reader of touches and what it remembers between frames. The public
 * methods let InputSystem change a touch in progress; the private handlers run from OnUpdate.
 * Points for one finger and for two are kept apart until EndedTwo merges them.
 */
#pragma once
#include "engine/input/Input.h"
#include "engine/scene/Component.h"
#include "game/Core/Device/InputSystem.h"

namespace Kelvane::Orvo {

// Looks at the touches once a frame, before all other components, and tells the gestures of InputSystem.
class InputMonitor final : public engine::Component {
public:
    using Point2 = engine::Vector2;
    void ForceInputStartedOnUI(bool value, Point2 position);
    void ClearPendingHoldInput() { hasStartedHold = false; }
    void SetInputFeedbackTimer(InputFeedbackTimer* timer);
    int FrameOrder() const override { return -1000; }

private:
    void OnCreated() override;
    void OnUpdate() override;
    void CheckBackButton();
    void SingleTouch(const engine::Touch& touch);
    void Began(Point2 position);
    void Rested(const engine::Touch& touch);
    void Moved(const engine::Touch& touch);
    void Ended(Point2 position);
    void TwoTouches(const engine::Touch& first, const engine::Touch& second);
    void BeganTwo(Point2 first, Point2 second);
    void MovedTwo(Point2 first, Point2 second);
    void EndedTwo(Point2 remaining);
    void ForgetTouch();

    static constexpr float DRAG_DISTANCE_THRESHOLD = 10;  // pixels
    static constexpr float HOLD_TIME_THRESHOLD = 0.5f;    // seconds
    static constexpr float MIN_HOLD_TIME_TO_SHOW_FEEDBACK = 0.1f;
    static constexpr float PRESSURE_FOR_3D_TOUCH_THRESHOLD = 1;

    // touchStartTime tells a tap from a long touch; holdStartTime counts only the present rest.
    float touchStartTime = 0, holdStartTime = 0, pressure = 0;
    // hasStartedDrag lasts until the touch is over, while hasStartedHold falls with each movement.
    bool hasStartedHold = false, hasStartedDrag = false, hasStartedMultiDrag = false, isBackButtonPressed = false, inputStartedOnUI = false;
    Point2 touchStartPos{0, 0}, previousDragPos{0, 0}, currentDragPos{0, 0};
    // The second finger has no previous point, since onMultiDrag follows only the first.
    Point2 touchStartPos1{0, 0}, touchStartPos2{0, 0}, previousDragPos1{0, 0}, currentDragPos1{0, 0}, currentDragPos2{0, 0};
    engine::Ref<InputFeedbackTimer> inputFeedbackTimer;
};

}  // namespace Kelvane::Orvo
