#pragma once
#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/UiEvents.h"

namespace engine {

// How an element is tinted in each of its states.
struct ColorBlock {
    REFLECTED;
    Color normalColor{1, 1, 1, 1};
    Color highlightedColor{1, 1, 1, 1};  // selected
    Color pressedColor{0.8f, 0.8f, 0.8f, 1};
    Color disabledColor{0.65f, 0.65f, 0.65f, 0.6f};
    float fadeDuration = 0.1f;
    bool operator==(const ColorBlock&) const = default;
};

enum class Transition { None, ColorTint };

// An element that can be pressed and selected, and shows it.
class Selectable : public Widget, public IPressHandler, public ISelectHandler, public ILayoutElement {
    REFLECTED;

public:
    // Its own flag.
    bool Interactable() const { return interactable; }
    void SetInteractable(bool on);
    // Its own flag and those of the groups above it; also false while it is not active.
    bool IsInteractable() const;

    const ColorBlock& Colors() const { return colors; }
    void SetColors(const ColorBlock& block);
    // What is tinted; none: the graphic on its own object.
    Graphic* TargetGraphic() const;
    void SetTargetGraphic(Graphic* graphic);

    // Makes it the selected element. Kinds of their own may add to it.
    virtual void Select();
    bool IsSelected() const;
    bool IsPressed() const { return pressed; }

    // Where there is too little room it becomes smaller, but never so small that a finger misses it.
    Vector2 LeastSize() const override;

    void OnPointerDown(const PointerEvent&) override;
    void OnPointerUp(const PointerEvent&) override;
    void OnSelected() override;
    void OnDeselected() override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    friend class CanvasGroup;
    void ShowState(bool atOnce = false);

    bool interactable = true;
    Transition transition = Transition::ColorTint;
    ColorBlock colors;
    Ref<Graphic> targetGraphic;

private:
    bool pressed = false;
};

}  // namespace engine
