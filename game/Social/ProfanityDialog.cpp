#include "game/Social/ProfanityDialog.h"

#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewEnum.h"

namespace Kelvane::Orvo {

REFLECT(ProfanityDialog, rejectedTextDialogTitle, rejectedTextDialogMessage, rejectedTextDialogOkText)

void ProfanityDialog::DisplayRejectedTextPopup(const std::vector<std::string>&) const {
    const auto dialog = engine::Make<GameDialog>(Localized(rejectedTextDialogMessage));
    dialog->title = Localized(rejectedTextDialogTitle);
    dialog->acceptButtonString = Localized(rejectedTextDialogOkText);
    dialog->closeButtonEnabled = false;
    const SystemManager* const system = SystemManager::Instance();
    if (system && system->modalPanelsManager)
        system->modalPanelsManager->RequestImmediateDisplay({View::GameDialogView, dialog, {}, false});
}

}  // namespace Kelvane::Orvo
