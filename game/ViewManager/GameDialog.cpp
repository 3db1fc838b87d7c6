#include "game/ViewManager/GameDialog.h"

#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

GameDialog::GameDialog(std::string message) : message(std::move(message)) {
    constexpr auto OVERLAY = static_cast<int32_t>(ViewEnum::OverlayLoadingView);
    if (ViewManager::Instance().IsActiveView(OVERLAY)) ViewManager::Instance().RemoveView(OVERLAY);
}

}  // namespace Kelvane::Orvo
