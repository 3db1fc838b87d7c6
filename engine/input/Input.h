#pragma once
#include <string>
#include <vector>

#include "engine/core/Vectors.h"

namespace engine {

enum class TouchPhase { Began, Moved, Stationary, Ended, Canceled };

// A finger on the screen; the mouse acts as one. Points are pixels from the bottom-left corner, y up.
struct Touch {
    int id = 0;
    Vector2 position{0, 0};
    Vector2 movement{0, 0};  // since the last frame
    TouchPhase phase = TouchPhase::Began;
    float pressure = 1;
};

// What the hosts report of the outside world between two frames.
struct InputEvents {
    struct Contact {
        int id;
        TouchPhase phase;
        Vector2 position;
        float pressure = 1;
    };
    std::vector<Contact> contacts;   // in the order they happened
    std::vector<std::string> typed;  // texts typed, and "\b", "\n" for deleting and sending
    float wheel = 0;                 // turns of the mouse wheel, for scrolling lists
    Vector2 mouse{0, 0};             // where the wheel turned
    bool cancelHeld = false;         // the device's back button, Escape on a keyboard
};

// The touches of this frame, in a steady order. A resting finger reports Stationary every frame; Ended is seen for exactly one.
class Input {
public:
    static const std::vector<Touch>& Touches();
    static bool IsCancelHeld();
    static const std::vector<std::string>& Typed();
    static float Wheel();
    static Vector2 MousePosition();
    // When off, at most one touch is reported.
    static void SetMultiTouch(bool on);

    // Called by the engine at the start of a frame.
    static void Take(const InputEvents& events);
};

}  // namespace engine
