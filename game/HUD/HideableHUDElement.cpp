/*
 * Turns two independent reasons to hide a HUD part into one active state: each is stored by its
 * own setter, and UpdateVisibility works out the result, so lifting one does not undo the other.
 */
#include "game/HUD/HideableHUDElement.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/UI/Widgets/ButtonUtils.h"

namespace Kelvane::Orvo {

REFLECT(HideableHUDElement)

void HideableHUDElement::SetWantsToBeEnabled(bool enabled) {
    wantsToBeEnabled = enabled;
    UpdateVisibility();
}

void HideableHUDElement::SetForcedHidden(bool hidden) {
    isForcedHidden = hidden;
    UpdateVisibility();
}

void HideableHUDElement::SetInteractable(bool interactable) {
    // Inactive objects are searched too, since the part may be hidden just now and its button must
    // still take the new state.
    if (auto* const button = Host().GetBelow<engine::Button>(engine::Inactive::Include)) button->SetInteractable(interactable);
    SetGrayedOut(!interactable);
    UpdateVisibility();
}

void HideableHUDElement::SetGrayedOut(bool isGrayedOut) {
    isOff = isGrayedOut;
    ButtonUtils::ApplyGrayscaleToChildImages(Host(), isGrayedOut);
}
void HideableHUDElement::SetDarken(bool isDarken) {
    isOff = isDarken;
    ButtonUtils::ApplyDarkenToChildImages(Host(), isDarken);
}
void HideableHUDElement::UpdateVisibility() { Host().SetActive(wantsToBeEnabled && !isForcedHidden); }

}  // namespace Kelvane::Orvo
