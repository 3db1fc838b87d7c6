#pragma once
#include <cstdint>
#include <vector>

namespace Kelvane::Orvo {

// What a touch in the park, or the back button, can be.
enum class Gesture : uint8_t { ScreenInput, ScreenInputOnUI, Tap, Hold, Drag, UiDrag, DragAxis, MultiDrag, Pinch, Twist, Back };

// Who needs the player's touches keeps one of these, for as long as that lasts. Only the gestures it names are told meanwhile; of several
// holds, those that all of them name. Each ends with its owner, so nobody forgets to unlock, or unlocks for somebody else.
//
//     std::optional<TouchHold> touches;
//     touches.emplace({Gesture::DragAxis, Gesture::Back});
class TouchHold final {
public:
    explicit TouchHold(std::vector<Gesture> allowed = {});
    ~TouchHold();
    TouchHold(const TouchHold&) = delete;
    TouchHold& operator=(const TouchHold&) = delete;

private:
    friend class InputSystem;
    const std::vector<Gesture> allowed;
};

}  // namespace Kelvane::Orvo
