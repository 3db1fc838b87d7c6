/*
 * Shows a notice built from three configured texts; the list of words passed in is ignored, so the
 * popup can't repeat them.
 */
#include "game/Social/ProfanityDialog.h"

#include "game/ViewManager/GameDialog.h"

namespace Kelvane::Orvo {

REFLECT(ProfanityDialog, rejectedTextDialogTitle, rejectedTextDialogMessage, rejectedTextDialogOkText)

void ProfanityDialog::DisplayRejectedTextPopup(const std::vector<std::string>&) const {
    GameDialog::Notice(rejectedTextDialogTitle, rejectedTextDialogMessage, {}, rejectedTextDialogOkText)->Show();
}

}  // namespace Kelvane::Orvo
