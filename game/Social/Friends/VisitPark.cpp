/*
 * Keeps the id of the friend whose park is meant, answers a request for a visit with a message,
 * and leads back from a visit.
 */
#include "game/Social/Friends/VisitPark.h"

#include "engine/core/PerRun.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/Social/Views/FriendsHUDView.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

static engine::PerRun<std::string> friendId;

// Registered before the game runs; on entering a friend's park it hands the HUD the id that
// VisitPlayerPark stored last.
static const bool entered = ParkStartUp::Add(ParkStage::Entered, 1, Parks::Friend, [](ParkManager&) {
    ViewManager::Instance().AddView(View::FriendsHUDView, engine::Data(*friendId));
});

void VisitPark::VisitPlayerPark(const std::string& playerId) {
    friendId = playerId;
    GameWarningMessageView::ShowGameWarningLocalizedMessage("view__visit_loading__error_impossible", GameWarningMessageType::Normal);
}

void VisitPark::RequestEndFriendParkVisit() { ParkManager::Instance()->GoBackFromVisit(); }

}  // namespace Kelvane::Orvo
