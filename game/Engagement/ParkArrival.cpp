#include "game/Engagement/ParkArrival.h"

#include <map>

#include "engine/files/Preferences.h"
#include "engine/resources/Assets.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/DynamicPopups/DynamicPopupSystem.h"
#include "game/Engagement/Announcements.h"
#include "game/Engagement/EngagementHandler.h"
#include "game/Engagement/InventoryDelivery.h"
#include "game/HUD/BrisellaMessagePopupView.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/Shop.h"
#include "game/Social/Gifts/Gifts.h"
#include "game/ViewManager/ScreenTurns.h"

namespace Kelvane::Orvo {

static const bool made = ParkStartUp::Add(
    ParkStage::Systems, 98,
    [](ParkManager&) {
        InventoryDelivery::Create();
        ParkArrival::Create();
    },
    [] {
        ParkArrival::Instance()->Dispose();
        InventoryDelivery::Instance()->Dispose();
    });

static std::map<ArrivalTurn, ParkArrival::Tell>& Turns() {
    static std::map<ArrivalTurn, ParkArrival::Tell> turns;
    return turns;
}

bool ParkArrival::Add(ArrivalTurn turn, Tell tell) {
    if (Turns().emplace(turn, tell).second) return true;
    std::fprintf(stderr, "Two want to speak at turn %d of a park's arrival\n", static_cast<int>(turn));
    std::abort();
}

ParkArrival::ParkArrival() { EventSystem::Register<GameStateEvent>(this); }

void ParkArrival::Dispose() { EventSystem::UnregisterFromAll(this); }

void ParkArrival::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == GameStateEvent::ParkEntered && !SystemManager::IsVisitingFriendPark()) engine::StartTask(Greet());
}

bool ParkArrival::TellFirst(ArrivalTurn first, ArrivalTurn last) {
    for (const auto& [turn, tell] : Turns())
        if (first <= turn && turn <= last && tell()) return true;
    return false;
}

// Gifts and skins are for the main park: what another one gets goes with it.
engine::Task<> ParkArrival::Greet() {
    co_await engine::NextFrame();  // behind the HUD, which the same event opens
    const bool isMainPark = SystemManager::IsPlayingMainPark();
    if (isMainPark) {
        auto delivery = InventoryDelivery::Instance()->Deliver();
        co_await delivery;
        if (CardInventory::Instance()->ShouldGivePhotoBoothCard()) CardInventory::Instance()->GivePhotoBoothCard(true);
    }
    co_await ScreenTurns::Until(Turn::PopUp);
    TellFirst(ArrivalTurn::FirstDayOffer, ArrivalTurn::Announcement);
    if (!isMainPark) co_return;
    co_await ScreenTurns::Until(Turn::PopUp);
    TellFirst(ArrivalTurn::ScenarioSkins, ArrivalTurn::ScenarioSkins);
}

// ---- What this folder has to tell itself

static const bool interruptedEdit = ParkArrival::Add(ArrivalTurn::InterruptedEdit, [] {
    if (!Account::Instance()->GetRecord().isParkStateParkEditorMode) return false;
    Account::Instance()->Set(&AccountSaveData::isParkStateParkEditorMode, false);
    BrisellaMessagePopupView::Open({.showCloseButton = false,
                                    .titleId = "view__park_editor__crash_recovery_popup__title",
                                    .messageId = "view__park_editor__crash_recovery__message"});
    return true;
});

static const bool announcements = ParkArrival::Add(ArrivalTurn::Announcement, &Announcements::ShowFirst);

static const bool scenarioSkins = ParkArrival::Add(ArrivalTurn::ScenarioSkins, [] {
    const auto skins = static_cast<int32_t>(Account::Instance()->GetRecord().scenarioCardsToGive.size());
    if (skins == 0) return false;
    CardInventory::Instance()->GiveSkinCards();  // theirs before they read of it; the ceremony waits for the message
    BrisellaMessagePopupView::Open({.showCloseButton = false,
                                    .titleId = "view__earn_skins__confirmation__title",
                                    .messageId = "view__earn_skins__confirmation__desc",
                                    .showReward = true,
                                    .rewardSkinAmount = skins});
    return true;
});

}  // namespace Kelvane::Orvo
