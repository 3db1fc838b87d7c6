/*
 * Builds dialogs and hands them to the queue of pop-ups. A dialog is plain data until
 * GameDialogView shows it: the constructors and Notice fill the fields, Show passes the object on,
 * and the view reads the texts and later calls the callbacks.
 */
#include "game/ViewManager/GameDialog.h"

#include "game/L10N/Localization.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/ViewManager/GameDialogParameters.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

REFLECT(GameDialogParameters, message, title, cost, closeButtonEnabled, coinIconEnabled, ticketIconEnabled, heartIconEnabled, useRedButton,
        alignment, acceptButtonString, shouldDismissOnButtonClicked, viewId)

GameDialog::GameDialog(std::string message) : message(std::move(message)) { LoadingOverlay::GiveWay(); }

// Delegates through the default constructor to the one that takes a message, so the loading
// overlay gives way here too.
GameDialog::GameDialog(int32_t viewId, AcceptCallback acceptButtonCallback) : GameDialog() {
    this->viewId = viewId;
    this->acceptButtonCallback = std::move(acceptButtonCallback);
}

// Sets no callbacks and no checkbox, since the parameters have none; a caller who wants an answer
// must assign the callbacks itself.
GameDialog::GameDialog(const GameDialogParameters& p)
    : message(p.message),
      title(p.title),
      cost(p.cost),
      closeButtonEnabled(p.closeButtonEnabled),
      coinIconEnabled(p.coinIconEnabled),
      ticketIconEnabled(p.ticketIconEnabled),
      heartIconEnabled(p.heartIconEnabled),
      useRedButton(p.useRedButton),
      alignement(p.alignment),
      acceptButtonString(p.acceptButtonString),
      shouldDismissOnButtonClicked(p.shouldDismissOnButtonClicked),
      viewId(p.viewId) {}

std::shared_ptr<GameDialog> GameDialog::Notice(const std::string& title, const std::string& message, AcceptCallback onAccepted,
                                               const std::string& button) {
    auto dialog = engine::Make<GameDialog>(Localized(message));
    dialog->title = Localized(title);
    dialog->acceptButtonString = Localized(button);
    dialog->acceptButtonCallback = std::move(onAccepted);
    // Without a close button, GameDialogView answers the back button with AcceptDialog, so
    // onAccepted is called that way too.
    dialog->closeButtonEnabled = false;
    return dialog;
}

void GameDialog::Show(int32_t viewID, bool isExclusive) {
    // With no manager the request is dropped, without an error line.
    if (ModalPanelsManager* const popups = ModalPanelsManager::Instance())
        popups->RequestImmediateDisplay({viewID, engine::Shared(this), {}, isExclusive});
}

}  // namespace Kelvane::Orvo
