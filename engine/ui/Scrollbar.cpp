/*
 * Turns a value from 0 to 1 and a visible share into the anchors of a handle, and a drag back into
 * a value. The setters store their field and then call ShowValue, which writes the anchors;
 * listeners are called from SetValue alone. OnBeginDrag has to come before OnDrag, which subtracts
 * the grip stored there.
 */
#include "engine/ui/Scrollbar.h"

#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Theme.h"

namespace engine {

REFLECT(Scrollbar, value, size, direction, handleRect)
REFLECT_BASE(Scrollbar, Selectable)

void Scrollbar::OnCreated() {
    Selectable::OnCreated();
    ShowValue();
}

void Scrollbar::SetValue(float v) {
    // A NaN would come through the clamp unchanged and, being unequal even to itself, count as a
    // change each time.
    if (std::isnan(v)) return;
    v = std::clamp(v, 0.f, 1.f);
    if (v == value) return;
    value = v;
    ShowValue();
    valueChanged(v);
}

void Scrollbar::SetSize(float share) {
    size = std::clamp(share, 0.f, 1.f);
    ShowValue();
}

void Scrollbar::SetHandle(RectTransform* handle) {
    handleRect = handle;
    ShowValue();
}

void Scrollbar::ShowValue() {
    if (!handleRect) return;
    const int axis = static_cast<int>(direction);
    Vector2 min = handleRect->AnchorMin(), max = handleRect->AnchorMax();
    // The handle travels over what its own length leaves free: with size 0.2 and value 0.5 it lies
    // from 0.4 to 0.6, and value 1 ends at 1.
    min[axis] = value * (1 - size);
    max[axis] = min[axis] + size;
    handleRect->SetAnchors(min, max);
}

float Scrollbar::ShareAt(Vector2 point) const {
    const RectTransform* way = handleRect && handleRect->ParentRect() ? handleRect->ParentRect() : Rect();
    const int axis = static_cast<int>(direction);
    const engine::Rect box = way->GetRect();
    return box.Size()[axis] > 0 ? (way->PointToLocal(point) - box.Min())[axis] / box.Size()[axis] : 0;
}

bool Scrollbar::TakesDrag(Vector2) const { return IsInteractable(); }

// The handle stays below the point of the finger that took it; beside the handle, its middle comes there.
void Scrollbar::OnBeginDrag(const PointerEvent& event) {
    const float start = value * (1 - size);
    grip = ShareAt(event.pressPosition) - start;
    if (grip < 0 || grip > size) grip = size / 2;
}

void Scrollbar::OnDrag(const PointerEvent& event) {
    // Undoes the formula in ShowValue. A handle that fills its way can't move, and would make this
    // a division by zero.
    if (size < 1) SetValue((ShareAt(event.position) - grip) / (1 - size));
}

bool Scrollbar::Listen(const Callback<const Argument&>& listener) {
    valueChanged.Add({this, [=](float v) { listener({.integer = RoundToInteger(v), .number = v}); }});
    return true;
}

void Scrollbar::Dress() {
    Theme::Current().DressScrollbar(*this);
    ShowState(true);  // on what was just made, too
}

}  // namespace engine
