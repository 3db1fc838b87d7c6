/*
 * Switches toggles on a click and keeps at most one of a group on. SetIsOn stores the value, fades
 * the check mark, has the group switch off the others and calls the listeners last. Switching off
 * never calls the group, so the calls between toggle and group end there.
 */
#include "engine/ui/Toggle.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Theme.h"

namespace engine {

REFLECT(Toggle, isOn, checkMark, group)
REFLECT_BASE(Toggle, Selectable)
REFLECT(ToggleGroup, allowsNone)
REFLECT_BASE(ToggleGroup, Widget)

void Toggle::OnCreated() {
    Selectable::OnCreated();
    // The field may hold a group that doesn't know this toggle yet; setting the same group again
    // joins it.
    SetGroup(group.Get());
}

void Toggle::OnEnabled() {
    Selectable::OnEnabled();
    ShowValue(true);
}

void Toggle::SetIsOn(bool on) {
    if (on == isOn) return;
    isOn = on;
    ShowValue(false);
    // The others report that they are off before this one reports that it is on.
    if (on && group) group->TurnedOn(*this);
    valueChanged(on);
}

void Toggle::SetCheckMark(Graphic* graphic) {
    checkMark = graphic;
    ShowValue(true);
}

void Toggle::SetGroup(ToggleGroup* g) {
    if (group && group != g) group->Leave(*this);
    group = g;
    if (!group) return;
    group->Join(*this);
    if (isOn) group->TurnedOn(*this);
}

void Toggle::OnPointerClick(const PointerEvent&) {
    if (!IsInteractable()) return;
    // Holds for touches only; SetIsOn(false) can still leave the group with none on.
    if (isOn && group && !group->AllowsNone()) return;
    SetIsOn(!isOn);
}

void Toggle::ShowValue(bool atOnce) {
    if (checkMark) checkMark->FadeAlpha(isOn ? 1 : 0, atOnce ? 0 : 0.1f, true);
}

bool Toggle::Listen(const Callback<const Argument&>& listener) {
    valueChanged.Add({this, [=](bool on) { listener({.integer = on, .number = on ? 1.0 : 0.0}); }});
    return true;
}

void Toggle::Dress() {
    Theme::Current().DressToggle(*this);
    ShowState(true);  // on what was just made, too
}

void ToggleGroup::Join(Toggle& toggle) {
    // Clears out dead entries and an earlier one of this toggle, so joining twice is harmless.
    std::erase_if(toggles, [&](const Ref<Toggle>& t) { return !t || t == &toggle; });
    toggles.emplace_back(&toggle);
}

void ToggleGroup::Leave(Toggle& toggle) {
    std::erase_if(toggles, [&](const Ref<Toggle>& t) { return t == &toggle; });
}

void ToggleGroup::TurnedOn(Toggle& toggle) {
    // Walks a copy, as listeners may join or leave the group meanwhile.
    for (const auto& other : std::vector(toggles))
        if (other && other != &toggle) other->SetIsOn(false);
}

Toggle* ToggleGroup::ActiveToggle() const {
    for (const auto& toggle : toggles)
        if (toggle && toggle->IsOn()) return toggle.Get();
    return nullptr;
}

}  // namespace engine
