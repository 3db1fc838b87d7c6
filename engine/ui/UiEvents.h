#pragma once
#include <string>
#include <vector>

#include "engine/core/Vectors.h"

namespace engine {

class SceneObject;

// A touch as interface elements hear of it. Points are screen pixels.
struct PointerEvent {
    int finger = 0;
    Vector2 position{0, 0};
    Vector2 movement{0, 0};       // since the last frame
    Vector2 pressPosition{0, 0};  // where it began
};

// A component implements those it wants to hear. A touch goes to the nearest of them from the element hit upwards.
class IPressHandler {
public:
    virtual ~IPressHandler() = default;
    virtual void OnPointerDown(const PointerEvent&) {}
    virtual void OnPointerUp(const PointerEvent&) {}  // also when the touch was cancelled or became the drag of another element
};
class IClickHandler {
public:
    virtual ~IClickHandler() = default;
    virtual void OnPointerClick(const PointerEvent&) = 0;  // released on the element it began on
};
class IDragHandler {
public:
    virtual ~IDragHandler() = default;
    // Asked once the finger has moved a little way; what answers no leaves the drag to the next one further up.
    virtual bool TakesDrag(Vector2 /*movement*/) const { return true; }
    virtual void OnTouched() {}  // a finger was put on it or on something in it, which may become a drag
    virtual void OnBeginDrag(const PointerEvent&) {}
    virtual void OnDrag(const PointerEvent&) {}
    virtual void OnEndDrag(const PointerEvent&) {}
};
class IScrollHandler {
public:
    virtual ~IScrollHandler() = default;
    virtual void OnScroll(float wheelTurns) = 0;
};
class ISelectHandler {
public:
    virtual ~ISelectHandler() = default;
    virtual void OnSelected() {}
    virtual void OnDeselected() {}               // a touch elsewhere, or another element was selected
    virtual void OnTyped(const std::string&) {}  // "\b" deletes, "\n" sends
};

// Turns the touches of a frame into what the interface elements hear.
class UiEvents {
public:
    // The interface step of the frame, before the game's own components read the same touches.
    static void Update();

    // The elements at a screen point that catch touches, topmost first.
    static std::vector<SceneObject*> RayCast(Vector2 point);

    static SceneObject* Selected();
    static void Select(SceneObject* object);  // none: deselect

    // How many pixels a finger moves before its press becomes a drag.
    static float DragThreshold();
};

}  // namespace engine
