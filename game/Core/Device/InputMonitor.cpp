/*
 * Turns the engine's touches into gesture callbacks, frame by frame. OnUpdate passes one touch to
 * SingleTouch and two to TwoTouches, which choose a handler by phase; with any other number the
 * touch state stays as it is. The handlers share the start and drag points, the times and the
 * flags, which Began and BeganTwo set up for those that follow. The callbacks onSingleTouchEnded,
 * onUiSingleTouchEnded and onMultiTouchEnded are called whatever the touch holds say; the others
 * ask InputSystem::IsTold first.
 */
#include "game/Core/Device/InputMonitor.h"

#include "engine/core/Clock.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/UiEvents.h"
#include "game/ParkEditor/InputFeedbackTimer.h"

namespace Kelvane::Orvo {
namespace {

using Point2 = engine::Vector2;

constexpr float PINCH_A_WHEEL_TURN = 0.06f;  // screen heights

InputSystem::Gestures& On() { return InputSystem::Events(); }
// Null means that the point lies outside the interface, which is how the handlers tell a touch on
// the park from one on an element.
engine::SceneObject* ElementAt(Point2 position) {
    const auto hits = engine::UiEvents::RayCast(position);
    return hits.empty() ? nullptr : hits.front();
}

// Counter-clockwise degrees from a to b; 0 when either is too short to have a direction.
float TwistBetween(Point2 a, Point2 b) {
    // The product of the squared lengths, hence the square root below. From (1, 0) to (0, 1) the
    // cross product is 1 and the angle +90. Parallel and opposite directions have no cross product
    // and give 0.
    const float lengths = glm::dot(a, a) * glm::dot(b, b);
    const float cross = a.x * b.y - a.y * b.x;
    if (lengths < 1e-30f || std::abs(cross) <= 0.00001f) return 0;
    // Rounding can push the quotient just past 1, where acos would give NaN; the clamp prevents
    // that.
    const float angle = glm::degrees(std::acos(std::clamp(glm::dot(a, b) / std::sqrt(lengths), -1.0f, 1.0f)));
    return std::copysign(angle, cross);
}

}  // namespace

// The monitor can be created while a finger is already down. Its times then count from here and
// not from 0, which would look like a very long touch.
void InputMonitor::OnCreated() { touchStartTime = holdStartTime = engine::Clock::Time(); }

void InputMonitor::OnUpdate() {
    CheckBackButton();
    const auto touches = engine::Input::Touches();
    if (touches.size() == 1) SingleTouch(touches[0]);
    if (touches.size() == 2) TwoTouches(touches[0], touches[1]);
    // Outside the interface, where it scrolls lists, the mouse wheel zooms.
    if (const float turns = engine::Input::Wheel(); turns != 0 && touches.empty() && !ElementAt(engine::Input::MousePosition()))
        if (InputSystem::IsTold(Gesture::Pinch)) On().onPinch.callbacks(turns * PINCH_A_WHEEL_TURN);
}

void InputMonitor::CheckBackButton() {
    // A held button that a touch hold keeps back counts as released, so it is told once the hold
    // ends if it is still down.
    const bool held = engine::Input::IsCancelHeld() && InputSystem::IsTold(Gesture::Back);
    // The exchange lets only the first frame of a press through.
    if (held && !std::exchange(isBackButtonPressed, true)) On().onBackButtonPressed.callbacks();
    if (!held) isBackButtonPressed = false;
}

// ---- One finger

void InputMonitor::SingleTouch(const engine::Touch& touch) {
    switch (touch.phase) {
        case engine::TouchPhase::Began:
            Began(touch.position);
            break;
        case engine::TouchPhase::Stationary:
            Rested(touch);
            break;
        case engine::TouchPhase::Moved:
            Moved(touch);
            break;
        case engine::TouchPhase::Ended:
            Ended(touch.position);
            break;
        case engine::TouchPhase::Canceled:
            // A cancelled touch ends silently: no tap, no end of a hold and no end of the touch is
            // told.
            ForgetTouch();
            break;
    }
}

// What an earlier touch left must not decide about the next one.
void InputMonitor::ForgetTouch() {
    hasStartedHold = hasStartedDrag = inputStartedOnUI = false;
    pressure = 0;
}

void InputMonitor::Began(Point2 position) {
    ForgetTouch();
    if (engine::SceneObject* target = ElementAt(position)) {
        inputStartedOnUI = true;
        previousDragPos = currentDragPos = position;  // a drag never begins where the last one ended
        if (InputSystem::IsTold(Gesture::ScreenInputOnUI)) On().onScreenInputOnUI.callbacks(*target, position);
        return;
    }
    touchStartTime = engine::Clock::Time();
    touchStartPos = previousDragPos = currentDragPos = position;
    if (InputSystem::IsTold(Gesture::ScreenInput)) On().onScreenInput.callbacks(position);
}

void InputMonitor::Rested(const engine::Touch& touch) {
    if (inputStartedOnUI) return;
    // Kept for Ended, which compares the pressure of the last resting frame.
    pressure = touch.pressure;
    const float now = engine::Clock::Time();
    const bool isHeard = !hasStartedDrag && InputSystem::IsTold(Gesture::Hold);
    if (!hasStartedHold) {
        // The first resting frame starts the count. If that is at 2.0 s, onHold is told in every
        // resting frame after 2.5 s, until the finger moves.
        holdStartTime = now;
        if (isHeard) On().onHoldStarted.callbacks(touch.position);
    } else if (isHeard && now - holdStartTime > HOLD_TIME_THRESHOLD) {
        On().onHold.callbacks(touch.position);
    }
    const float elapsed = now - holdStartTime;
    // The last argument is true for the first 0.1 s of a rest, so that a quick tap can be told
    // from a hold.
    if (inputFeedbackTimer)
        inputFeedbackTimer->UpdateFillAmountBasedOnTime(elapsed, HOLD_TIME_THRESHOLD, elapsed < MIN_HOLD_TIME_TO_SHOW_FEEDBACK);
    hasStartedHold = true;
}

void InputMonitor::Moved(const engine::Touch& touch) {
    previousDragPos = std::exchange(currentDragPos, touch.position);
    // Once set, this stays set until the touch ends, even if the finger returns to its start. From
    // x = 100, a move to 106 is no drag yet; the next to 113 is, and it tells 106 to 113, not the
    // whole way.
    hasStartedDrag |= glm::distance(touchStartPos, touch.position) > DRAG_DISTANCE_THRESHOLD;
    // Any movement, even below the drag threshold, makes the next rest count from zero.
    hasStartedHold = false;
    if (!hasStartedDrag) return;
    if (inputStartedOnUI && InputSystem::IsTold(Gesture::UiDrag)) On().onUiDrag.callbacks(previousDragPos, currentDragPos);
    if (!inputStartedOnUI && InputSystem::IsTold(Gesture::Drag)) On().onDrag.callbacks(previousDragPos, currentDragPos);
    if (InputSystem::IsTold(Gesture::DragAxis)) On().onDragAxis.callbacks(touch.movement.x, touch.movement.y);
}

void InputMonitor::Ended(Point2 position) {
    // Counts from the start of the touch, not of the rest, so small movements don't turn a long
    // touch into a tap.
    const float elapsed = engine::Clock::Time() - touchStartTime;
    if (!hasStartedDrag && !inputStartedOnUI) {
        if (elapsed < HOLD_TIME_THRESHOLD && InputSystem::IsTold(Gesture::Tap)) On().onTap.callbacks(position);
        if (elapsed > HOLD_TIME_THRESHOLD && InputSystem::IsTold(Gesture::Hold)) On().onHoldEnded.callbacks(position);
    }
    if (pressure > PRESSURE_FOR_3D_TOUCH_THRESHOLD && InputSystem::IsTold(Gesture::Tap)) On().on3DTap.callbacks(position);
    currentDragPos = previousDragPos = position;
    // Remembered to choose the callback below, which is told even under a touch hold, so that
    // listeners learn that the touch is over.
    const bool wasOnUI = inputStartedOnUI;
    pressure = 0;
    hasStartedHold = hasStartedDrag = false;
    (wasOnUI ? On().onUiSingleTouchEnded : On().onSingleTouchEnded).callbacks(position);
    inputStartedOnUI = false;
}

// ---- Two fingers

void InputMonitor::TwoTouches(const engine::Touch& first, const engine::Touch& second) {
    using engine::TouchPhase;
    const auto isOver = [](const engine::Touch& t) { return t.phase == TouchPhase::Ended || t.phase == TouchPhase::Canceled; };
    // Comes first, so that a lifted finger is handled even if the touch began on the interface.
    // When both lift in one frame, the second one's position is used.
    if (isOver(first) || isOver(second)) return EndedTwo(isOver(first) ? second.position : first.position);
    if (first.phase == TouchPhase::Began || second.phase == TouchPhase::Began) return BeganTwo(first.position, second.position);
    if (inputStartedOnUI) return;
    if (first.phase == TouchPhase::Moved || second.phase == TouchPhase::Moved) return MovedTwo(first.position, second.position);
    if (!std::exchange(hasStartedHold, true)) holdStartTime = engine::Clock::Time();
}

void InputMonitor::BeganTwo(Point2 first, Point2 second) {
    if (ElementAt(first) || ElementAt(second)) {
        inputStartedOnUI = true;
        return;
    }
    // The time for a tap with two fingers counts from the moment the second one lands.
    touchStartTime = engine::Clock::Time();
    touchStartPos1 = previousDragPos1 = currentDragPos1 = first;
    touchStartPos2 = currentDragPos2 = second;
}

void InputMonitor::MovedTwo(Point2 first, Point2 second) {
    // Must be read before the stored points are overwritten below. A distance growing from 200 to
    // 308 pixels on a screen 1080 high makes a pinch of 0.1.
    const Point2 before = currentDragPos2 - currentDragPos1, now = second - first;
    previousDragPos1 = std::exchange(currentDragPos1, first);
    currentDragPos2 = second;
    if (InputSystem::IsTold(Gesture::Pinch))
        On().onPinch.callbacks((glm::length(now) - glm::length(before)) / engine::Canvas::ScreenSize().y);
    if (InputSystem::IsTold(Gesture::Twist)) On().onTwist.callbacks(TwistBetween(before, now));
    // Only the first finger decides here, because onMultiDrag tells its path alone; either finger
    // can set hasStartedDrag.
    hasStartedMultiDrag |= glm::distance(currentDragPos1, touchStartPos1) > DRAG_DISTANCE_THRESHOLD;
    hasStartedDrag |= hasStartedMultiDrag || glm::distance(currentDragPos2, touchStartPos2) > DRAG_DISTANCE_THRESHOLD;  // no tap any more
    hasStartedHold = false;
    if (hasStartedMultiDrag && InputSystem::IsTold(Gesture::MultiDrag)) On().onMultiDrag.callbacks(previousDragPos1, currentDragPos1);
}

// The finger that stays goes on as a single touch from where it is.
void InputMonitor::EndedTwo(Point2 remaining) {
    if (!ElementAt(remaining)) inputStartedOnUI = false;
    if (!hasStartedDrag && engine::Clock::Time() - touchStartTime < HOLD_TIME_THRESHOLD && InputSystem::IsTold(Gesture::Tap))
        On().onTap.callbacks(remaining);
    // All points move to the remaining finger, so its next movement isn't measured from the other
    // finger's place. hasStartedDrag is kept: after a pinch, lifting the last finger is no tap.
    touchStartPos = previousDragPos = currentDragPos = touchStartPos1 = previousDragPos1 = currentDragPos1 = currentDragPos2 = remaining;
    hasStartedHold = hasStartedMultiDrag = false;
    On().onMultiTouchEnded.callbacks();
}

void InputMonitor::ForceInputStartedOnUI(bool value, Point2 position) {
    inputStartedOnUI = value;
    touchStartTime = engine::Clock::Time();
    // Distance and time are measured anew from here, but a drag that has already started stays
    // started.
    touchStartPos = previousDragPos = currentDragPos = position;
}

void InputMonitor::SetInputFeedbackTimer(InputFeedbackTimer* timer) {
    // The old timer's object is hidden first, or it would stay on screen with nobody updating it.
    // Null just takes the timer away.
    if (inputFeedbackTimer) inputFeedbackTimer->Host().SetActive(false);
    inputFeedbackTimer = timer;
}

}  // namespace Kelvane::Orvo
