/*
 * Tints a graphic by the state of its element: off, locked by a group, pressed or selected.
 * Setters and events change what they have to and call ShowState, which works out the tint anew
 * from all the flags. Which element is selected is kept in UiEvents, so IsSelected asks there.
 */
#include "engine/ui/Selectable.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Layout.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Theme.h"

namespace engine {

REFLECT(ColorBlock, normalColor, highlightedColor, pressedColor, disabledColor, fadeDuration)
REFLECT(Selectable, interactable, transition, colors, targetGraphic)
REFLECT_BASE(Selectable, Widget)

void Selectable::SetInteractable(bool on) {
    interactable = on;
    ShowState();
}

bool Selectable::IsInteractable() const { return interactable && IsActiveAndEnabled() && CanvasGroup::AllowsUse(Host()); }

void Selectable::SetColors(const ColorBlock& block) {
    colors = block;
    ShowState(true);
}

Graphic* Selectable::TargetGraphic() const { return targetGraphic ? targetGraphic.Get() : Host().Get<Graphic>(); }

void Selectable::SetTargetGraphic(Graphic* graphic) {
    targetGraphic = graphic;
    ShowState(true);
}

// What is off by itself looks the same everywhere, whatever its own colour. What a group locks only steps back for a while.
static Color TintOfOff(const Graphic& graphic) {
    const Color own = graphic.GetColor(), off = Theme::Current().offColor;
    // Own colour times tint shall give the off colour: 0.6 wanted over 0.8 there makes 0.75. The
    // floor of 0.05 keeps a channel of 0 from dividing by zero.
    const auto share = [](float wanted, float there) { return wanted / std::max(there, 0.05f); };
    return {share(off.r, own.r), share(off.g, own.g), share(off.b, own.b), 1};
}

void Selectable::ShowState(bool atOnce) {
    Graphic* graphic = TargetGraphic();
    if (!graphic) return;
    Color tint = colors.normalColor;
    // The order is the rank: off or locked beats pressed, and pressed beats selected. The theme's
    // off look is used only while disabledColor still has its default; a colour set for this
    // element wins.
    if (transition == Transition::None)
        tint = Color::WHITE;
    else if (!interactable && colors.disabledColor == ColorBlock().disabledColor)
        tint = TintOfOff(*graphic);
    else if (!interactable || !CanvasGroup::AllowsUse(Host()))
        tint = colors.disabledColor;
    else if (pressed)
        tint = colors.pressedColor;
    else if (IsSelected())
        tint = colors.highlightedColor;
    graphic->FadeTint(tint, atOnce ? 0 : colors.fadeDuration, true);
}

Vector2 Selectable::LeastSize() const {
    const float finger = Theme::Current().controlSize;
    // The smaller one on each axis: with a controlSize of 40, a height given as 100 may shrink to
    // 40, but one given as 30 stays at 30.
    return glm::min(Vector2(finger, finger), Layout::GivenSize(*Rect()));
}

void Selectable::Select() { UiEvents::Select(&Host()); }
bool Selectable::IsSelected() const { return UiEvents::Selected() == &Host(); }

void Selectable::OnPointerDown(const PointerEvent&) {
    if (!IsInteractable()) return;
    pressed = true;
    UiEvents::Select(&Host());
    ShowState();
}

void Selectable::OnPointerUp(const PointerEvent&) {
    // Not tied to IsInteractable, since an element locked while it is held must still lose its
    // pressed flag.
    pressed = false;
    ShowState();
}

void Selectable::OnSelected() { ShowState(); }
void Selectable::OnDeselected() { ShowState(); }

void Selectable::OnEnabled() {
    Widget::OnEnabled();
    ShowState(true);
}

void Selectable::OnDisabled() {
    Widget::OnDisabled();
    // Otherwise an element switched off while held could come back in its pressed colour.
    pressed = false;
    if (IsSelected()) UiEvents::Select(nullptr);
}

}  // namespace engine

REFLECT_ENUM(engine::Transition, None, ColorTint)
