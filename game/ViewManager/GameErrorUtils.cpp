#include "game/ViewManager/GameErrorUtils.h"

#include "game/Core/Start/SystemManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

void GameErrorUtils::DisplayErrorView(const std::shared_ptr<GameDialog>& dialog, int32_t viewID) {
    dialog->viewId = viewID;
    if (SystemManager::IsInitialized() && SystemManager::Instance()->modalPanelsManager)
        SystemManager::Instance()->modalPanelsManager->RequestImmediateDisplay({.viewID = viewID, .viewParameters = dialog});
}
void GameErrorUtils::DisplayErrorMessage(const std::string& errorMessage) {
    GameWarningMessageView::ShowGameWarningMessage(errorMessage, GameWarningMessageType::Warning);
}

}  // namespace Kelvane::Orvo
