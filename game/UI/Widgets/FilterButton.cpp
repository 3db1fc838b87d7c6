/*
 * Paints a filter button in two independent ways. The check mark tells whether the filter is on;
 * the look, made of picture, text material and whether it can be pressed, tells whether it can be
 * chosen. Greying a button therefore leaves its check mark as it was.
 */
#include "game/UI/Widgets/FilterButton.h"

#include "engine/scene/SceneObject.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(FilterButton, imgButtonBg, imgCheckmark, text)

void FilterButton::OnCreated() {
    // Until this has run, SetLook changes the look but not whether the button can be pressed.
    button = Host().Get<engine::Button>();
    if (imgButtonBg) imgButtonBg->SetColor(engine::Color::WHITE);  // the looks have their colours in them
}

void FilterButton::SetChecked(bool on) { SetShown(imgCheckmark, on); }

void FilterButton::SetLook(const ButtonSpriteReference::SpriteMaterial& look, bool interactable) {
    if (imgButtonBg) imgButtonBg->SetPicture(look.sprite);
    if (text) text->SetMaterial(look.fontMaterial);
    if (button) button->SetInteractable(interactable);
}

void FilterButton::EnableFilterButton() { SetLook(ButtonSpriteReference::GetLoadedReference().blueButton, true); }
void FilterButton::DisableFilterButton() { SetLook(ButtonSpriteReference::GetLoadedReference().greyButton, false); }

}  // namespace Kelvane::Orvo
