/*
 * Offers two ways to report an error: a full dialog through the queue of pop-ups, or a short
 * message coloured as a warning.
 */
#include "game/ViewManager/GameErrorUtils.h"

#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

void GameErrorUtils::DisplayErrorView(const std::shared_ptr<GameDialog>& dialog, int32_t viewID) {
    // Written into the dialog as well, because GameDialogView takes its id from there. The dialog
    // must not be null.
    dialog->viewId = viewID;
    dialog->Show(viewID);
}
void GameErrorUtils::DisplayErrorMessage(const std::string& errorMessage) {
    GameWarningMessageView::ShowGameWarningMessage(errorMessage, GameWarningMessageType::Warning);
}

}  // namespace Kelvane::Orvo
