/*
 * Keeps a value within a range, shows it through the anchors of a fill and a handle, and lets
 * clicks and drags change it. A touch goes from Follow through SetNormalizedValue to SetValue,
 * which limits, rounds, stores, shows and then tells the listeners. Values set by code take the
 * same last step, so listeners hear of both.
 */
#include "engine/ui/Slider.h"

#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Theme.h"

namespace engine {

REFLECT(Slider, minValue, maxValue, value, wholeNumbers, direction, fillRect, handleRect)
REFLECT_BASE(Slider, Selectable)

void Slider::OnCreated() {
    Selectable::OnCreated();
    ShowValue();
}

void Slider::SetValue(float v) {
    if (std::isnan(v)) return;
    // std::clamp needs bounds in order; the inner max makes a range from 5 to 2 act as 5 to 5.
    v = std::clamp(v, minValue, std::max(minValue, maxValue));
    if (wholeNumbers) v = Round(v);
    if (v == value) return;
    value = v;
    ShowValue();
    valueChanged(v);
}

void Slider::SetRange(float min, float max) {
    minValue = min;
    maxValue = max;
    SetValue(value);
    // SetValue returns early if the value still fits, but its place has shifted: 5 lies at 0.5
    // between 0 and 10, and at 0.25 between 0 and 20.
    ShowValue();
}

void Slider::SetWholeNumbers(bool on) {
    wholeNumbers = on;
    SetValue(value);
}

float Slider::NormalizedValue() const { return maxValue > minValue ? std::clamp((value - minValue) / (maxValue - minValue), 0.f, 1.f) : 0; }

void Slider::SetParts(RectTransform* fill, RectTransform* handle) {
    fillRect = fill;
    handleRect = handle;
    ShowValue();
}

void Slider::ShowValue() {
    // LeftToRight is 0 and BottomToTop 1, just like the indexes of x and y. Another order of the
    // enum would swap the axes.
    const int axis = static_cast<int>(direction);
    const auto place = [&](RectTransform* part, float from) {
        if (!part) return;
        Vector2 min = part->AnchorMin(), max = part->AnchorMax();
        min[axis] = from;
        max[axis] = NormalizedValue();
        part->SetAnchors(min, max);
    };
    // The fill reaches from 0 to the value. The handle has both anchors at the value, so they give
    // it a place but no length.
    place(fillRect.Get(), 0);
    place(handleRect.Get(), NormalizedValue());
}

// The handle's ground, or the fill's, is the way from the least value to the greatest.
void Slider::Follow(Vector2 point) {
    if (!IsInteractable()) return;
    const RectTransform* part = handleRect ? handleRect.Get() : fillRect.Get();
    const RectTransform* way = part && part->ParentRect() ? part->ParentRect() : Rect();
    const int axis = static_cast<int>(direction);
    const engine::Rect box = way->GetRect();
    if (box.Size()[axis] > 0) SetNormalizedValue(std::clamp((way->PointToLocal(point) - box.Min())[axis] / box.Size()[axis], 0.f, 1.f));
}

// Across its own direction a drag is meant for the list around it.
bool Slider::TakesDrag(Vector2 movement) const {
    const int axis = static_cast<int>(direction);
    // 1 - axis is the other axis: lying flat, it takes a movement of (5, 3) and leaves (3, 5). A
    // tie goes to the slider.
    return IsInteractable() && std::abs(movement[axis]) >= std::abs(movement[1 - axis]);
}

void Slider::OnPointerClick(const PointerEvent& event) { Follow(event.position); }
void Slider::OnDrag(const PointerEvent& event) { Follow(event.position); }
bool Slider::Listen(const Callback<const Argument&>& listener) {
    valueChanged.Add({this, [=](float v) { listener({.integer = RoundToInteger(v), .number = v}); }});
    return true;
}

void Slider::Dress() {
    Theme::Current().DressSlider(*this);
    ShowState(true);  // on what was just made, too
}

}  // namespace engine

REFLECT_ENUM(engine::SliderDirection, LeftToRight, BottomToTop)
