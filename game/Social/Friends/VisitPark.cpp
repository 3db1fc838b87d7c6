#include "game/Social/Friends/VisitPark.h"

#include "game/Park/ParkManager.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

void VisitPark::VisitPlayerPark(const std::string&) {
    GameWarningMessageView::ShowGameWarningLocalizedMessage("view__visit_loading__error_impossible", GameWarningMessageType::Normal);
}

void VisitPark::RequestEndFriendParkVisit() { ParkManager::Instance()->GoBackFromVisit(); }

}  // namespace Kelvane::Orvo
