/*
 * Shows the prize for a week that is over and hands it over when claimed. UpdateView takes the
 * backend's item, shows its pack and first draws the view without a place; LearnPosition then
 * waits for the manager and draws it again. UI_ClaimRewards passes the pack to PurchaseDelivery
 * and closes the view, whether or not there was something to give.
 */
#include "game/MiniGames/Event/MiniGameEventResultDialogView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/DynamicPopups/DynamicPopupTypes.h"
#include "game/L10N/Localization.h"
#include "game/MiniGames/Event/MiniGameEventManager.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/Player/RewardTypes.h"
#include "game/Shop/PurchaseDelivery.h"
#include "game/Shop/Shop.h"
#include "game/Shop/Views/PackContentList.h"
#include "game/ViewManager/ScreenParts.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

REFLECT(MiniGameEventResultDialogView, gameIcon, finalPositionText, trophies, prize, advisorProud, advisor)
REFLECT_BASE(MiniGameEventResultDialogView, BaseView)
REFLECT_OPERATIONS(MiniGameEventResultDialogView, UI_ClaimRewards)

void MiniGameEventResultDialogView::UpdateView(const engine::Data& data) {
    const auto* const item = data.As<services::ItemInstance>();
    // Data of another type leaves both ids empty, and claiming then just closes the view.
    if (!item) return;
    itemId = item->ItemId;
    itemInstanceId = item->ItemInstanceId;
    if (const auto pack = Shop::GetShopPackOfId(itemId); pack && prize) prize->Show(*pack);
    // The place can take some seconds to arrive, so the view is complete without it: no trophy, no
    // text, and the plain advisor.
    ShowPosition({});
    StartTask(LearnPosition());
}

engine::Task<> MiniGameEventResultDialogView::LearnPosition() {
    MiniGameEventManager* const event = MiniGameEventManager::Instance();
    if (!event) co_return;
    auto position = event->GetLastPosition();
    ShowPosition(co_await position);
}

void MiniGameEventResultDialogView::ShowPosition(std::optional<int32_t> position) {
    const MiniGameEventManager* const event = MiniGameEventManager::Instance();
    if (gameIcon) gameIcon->SetPicture(MiniGamesManager::GetPicture(event ? event->GetLastPlayedGame() : MiniGameTypeEnum::All));
    // Trophies count from 0, places from 1: place 2 shows trophies[1]. An empty position equals no
    // number, so it shows none.
    for (size_t i = 0; i < trophies.size(); ++i) SetShown(trophies[i], position == static_cast<int32_t>(i) + 1);
    const bool isOnPodium = position && *position <= static_cast<int32_t>(trophies.size());
    SetShown(advisorProud, isOnPodium);
    SetShown(advisor, !isOnPodium);
    SetTextOrHide(finalPositionText, position ? Localization::Instance()->GetFormatted("minigames__position", *position) : std::string());
}

void MiniGameEventResultDialogView::UI_ClaimRewards() {
    // The id is taken out before anything else, so a second press finds it empty and can't deliver
    // the same item again.
    if (const std::string id = std::exchange(itemInstanceId, {}); !id.empty()) {
        const auto pack = Shop::GetShopPackOfId(itemId);
        // Two steps go to the delivery: give grants the pack, settle consumes the item at the
        // backend. When the pack is unknown or can't be given, neither is handed over, and the
        // item is not consumed.
        PurchaseDelivery* const delivery = PurchaseDelivery::Instance();
        if (pack && Shop::CanGive(*pack, RewardOrigin::Reward))
            PurchaseDelivery::Deliver(
                {.transactionId = id,
                 .isExpected = true,
                 .give = {delivery, [pack] { Shop::GivePack(*pack, RewardOrigin::Reward); }},
                 .settle = {delivery, [id] { services::PlayFabClientAPI::Instance().ConsumeItem({.ItemInstanceId = id}, {}, {}); }}});
        else
            DebugTools::LogError("The prize {0} can't be given: it waits at the backend", itemId);
    }
    Close();
    // Sent on every path, also when nothing was delivered.
    EventSystem::Dispatch<DynamicPopupEvent::OnViewClosed>(true);
}

}  // namespace Kelvane::Orvo
