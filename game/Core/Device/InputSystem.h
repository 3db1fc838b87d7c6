#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Vectors.h"
#include "game/Core/Device/TouchHold.h"

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo {

class InputFeedbackTimer;

// A gesture's callbacks, heard in the order they were added. The first one added to any gesture starts the monitor.
template <class... A>
class InputEvent {
public:
    void Add(engine::Callback<A...> callback);
    void Remove(const engine::Callback<A...>& callback) { callbacks.Remove(callback); }

private:
    friend class InputMonitor;
    engine::CallbackList<A...> callbacks;
};

// Turns raw touches and the back button into gestures: taps, holds, drags, pinches and twists. Points are screen pixels.
class InputSystem {
public:
    using Point2 = engine::Vector2;
    struct Gestures {
        InputEvent<Point2> onScreenInput;                            // a touch begins outside the interface
        InputEvent<engine::SceneObject&, Point2> onScreenInputOnUI;  // or on one of its elements
        InputEvent<Point2> onTap, on3DTap;                           // on3DTap: with pressure
        InputEvent<Point2> onHoldStarted, onHold, onHoldEnded;
        InputEvent<Point2, Point2> onDrag, onUiDrag;  // from, to; onUiDrag: of a touch that began on the interface
        InputEvent<float, float> onDragAxis;          // pixels moved in this frame
        InputEvent<Point2, Point2> onMultiDrag;       // the first of two fingers
        InputEvent<float> onPinch;                    // growing distance of two fingers, in screen heights
        InputEvent<float> onTwist;                    // degrees, counter-clockwise
        InputEvent<Point2> onSingleTouchEnded, onUiSingleTouchEnded;
        InputEvent<> onMultiTouchEnded, onBackButtonPressed;
    };
    static Gestures& Events();

    static bool IsHeld();                 // somebody needs the player's touches now: see TouchHold
    static bool IsTold(Gesture gesture);  // none of them keeps it back

    static bool HasOngoingOnScreenInput();
    // The current touch goes on as if it had begun at `inputPosition`, on the interface or not.
    static void ForceInputStartedOnUI(bool value, Point2 inputPosition);
    static void ClearPendingHoldInput();  // the next resting frame starts a new hold
    static void SetInputFeedbackTimer(InputFeedbackTimer* timer);
    static void InitializeInputMonitor();
};

template <class... A>
void InputEvent<A...>::Add(engine::Callback<A...> callback) {
    InputSystem::InitializeInputMonitor();
    callbacks.Add(std::move(callback));
}

}  // namespace Kelvane::Orvo
