/*
 * Gives a toggle its name, icons and look, and passes its changes on to one action. A change of
 * value reaches ToggleState, which redraws first and then calls the action. The look comes either
 * from two objects that take turns, or from a background and a larger scale.
 */
#include "game/UI/Widgets/GenericCategoryToggle.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/ParkEditor/FenceMenu.h"
#include "game/UI/Animations/PopAnim.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::GenericCategoryToggle, toggle, icons, text, selectionBackground, selectedState, unselectedState, popAnim)

namespace Kelvane::Orvo {

static constexpr float SELECTED_SCALE = 1.33f;  // without two states to choose from

void GenericCategoryToggle::OnCreated() {
    // An animation that is already assigned wins over the one on the same object.
    if (!popAnim) popAnim = Host().Get<PopAnim>();
    if (toggle) toggle->OnValueChanged().Add({this, &GenericCategoryToggle::ToggleState});
}

bool GenericCategoryToggle::IsOn() const { return toggle && toggle->IsOn(); }
void GenericCategoryToggle::SetIsOn(bool on) {
    if (toggle) toggle->SetIsOn(on);
}
void GenericCategoryToggle::SetName(std::string_view name) { SetText(text, name); }
void GenericCategoryToggle::SetIconSprite(const std::shared_ptr<engine::Picture>& picture) {
    for (engine::Image* const icon : icons) icon->SetPicture(picture);
}

void GenericCategoryToggle::ToggleState(bool isOn) {
    // The look changes first, so the action finds the new one in place and may still alter it.
    isOn ? SetSelectedState() : SetUnselectedState();
    toggleAction(isOn);
}

void GenericCategoryToggle::SetSelectedState() {
    // Both objects are needed. With only one assigned, the background and the scale are used and
    // that object is left alone.
    if (selectedState && unselectedState) {
        SetShown(selectedState, true);
        SetShown(unselectedState, false);
    } else {
        SetShown(selectionBackground, true);
        Host().SetLocalScale(engine::Vector3(SELECTED_SCALE));
    }
    // Only selecting plays the animation, and only while its object is active in the scene.
    if (popAnim && popAnim->Host().IsActiveInScene()) popAnim->Replay();
}

void GenericCategoryToggle::SetUnselectedState() {
    if (selectedState && unselectedState) {
        SetShown(selectedState, false);
        SetShown(unselectedState, true);
    } else {
        SetShown(selectionBackground, false);
        // Goes back to a scale of 1, not to one the object may have had before it was selected.
        Host().SetLocalScale(engine::Vector3(1));
    }
}

}  // namespace Kelvane::Orvo
