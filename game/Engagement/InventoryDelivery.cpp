/*
 * Fetches the player's PlayFab inventory and sorts each item into gifts, event prizes or purchases
 * for the shop to recover. The answer to the request made on construction is just stored until
 * someone calls Deliver; the one after a completed mini-game event starts Deliver itself.
 */
#include "game/Engagement/InventoryDelivery.h"

#include "engine/core/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/DynamicPopups/DynamicPopupSystem.h"
#include "game/Engagement/ParkArrival.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/MiniGames/MiniGameTypes.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/PurchaseDelivery.h"
#include "game/Shop/Shop.h"
#include "game/Social/Gifts/Gifts.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

REFLECT(MiniGameEventEndingPopup, PopupName)
REFLECT_ROW(MiniGameEventEndingPopup, .table = "MiniGameEventEndingPopup")

constexpr const char* PRIZE = "VozivudChallenge_";

InventoryDelivery::InventoryDelivery() {
    EventSystem::Register<MiniGameEventEvent>(this);
    if (SystemManager::IsPlayingMainPark()) Ask(false);
}

void InventoryDelivery::Dispose() { EventSystem::UnregisterFromAll(this); }

void InventoryDelivery::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == MiniGameEventEvent::EventCompleted) Ask(true);
}

void InventoryDelivery::Ask(bool deliversAtOnce) {
    const auto answered = [this, deliversAtOnce](const services::GetUserInventoryResult& result) {
        items = result.Inventory;
        if (deliversAtOnce) engine::StartTask(Deliver());
    };
    services::PlayFabClientAPI::Instance().GetUserInventory({}, {this, answered}, {});
}

static void ShowPrize(const services::ItemInstance& prize) {
    if (PurchaseDelivery::Instance()->WasDelivered(prize.ItemInstanceId))  // and only the backend has not heard it
        return services::PlayFabClientAPI::Instance().ConsumeItem({.ItemInstanceId = prize.ItemInstanceId}, {}, {});
    // With the feature off, or without a row for the ending, the prize is neither shown nor
    // consumed here, so it can come with a later answer.
    if (!FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::MiniGameEvent_Rewards)) return;
    const auto ending = SystemManager::Instance()->StaticGameDataProvider().GetInstance<MiniGameEventEndingPopup>();
    if (ending) DynamicPopupSystem::Instance()->RequestDynamicPopup({.popupName = ending->PopupName, .parameter = prize});
}

engine::Task<> InventoryDelivery::Deliver() {
    std::vector<services::ItemInstance> gifts;
    // The list is emptied as it is taken, so a second Deliver does not hand out the same answer
    // again.
    for (const services::ItemInstance& item : std::exchange(items, {})) {
        // This test comes first and ignores case, so an id such as "WinterGIFT_2" counts as a
        // gift, and so would one that begins with the prize prefix. The prefix test below heeds
        // case.
        if (engine::ToLower(item.ItemId).find("gift") != std::string::npos)
            gifts.push_back(item);
        else if (item.ItemId.starts_with(PRIZE))
            ShowPrize(item);
        else
            Shop::RecoverPurchasedInventoryItem(item);
    }
    auto shown = Gifts::ShowReceived(std::move(gifts));  // also without any: there may be one that is no item
    co_await shown;
}

}  // namespace Kelvane::Orvo
