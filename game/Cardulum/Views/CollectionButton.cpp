/*
 * Shows the number of parts with an open or a close sign, and reports taps to whoever listens.
 */
#include "game/Cardulum/Views/CollectionButton.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::CollectionButton, countText, openSign, closeSign)
REFLECT_OPERATIONS(Kelvane::Orvo::CollectionButton, UI_Toggle)

namespace Kelvane::Orvo {

void CollectionButton::Show(int32_t partCount, bool open) {
    isOpen = open;
    SetText(countText, Localization::Instance()->GetFormatted("view__build_menu__parts", partCount));
    SetShown(openSign, !open);
    SetShown(closeSign, open);
}
void CollectionButton::UI_Toggle() {
    SoundManager::Play(isOpen ? &SoundBank::PopupClose : &SoundBank::PopupOpen);
    // Only the wanted state is passed on; isOpen and the signs change when Show is called.
    onToggled(!isOpen);
}

}  // namespace Kelvane::Orvo
