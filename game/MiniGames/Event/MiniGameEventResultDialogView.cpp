#include "game/MiniGames/Event/MiniGameEventResultDialogView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/MiniGames/MiniGamesView.h"
#include "game/Park/Park.h"
#include "game/Shop/DoubleRewardAdView.h"
#include "game/Shop/PurchaseDelivery.h"
#include "game/Player/RewardTypes.h"
#include "game/Shop/Shop.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

REFLECT(MiniGameEventResultDialogView, gameIcon, messageText, finalPositionText, trophies, advisorProud, advisor)
REFLECT_BASE(MiniGameEventResultDialogView, BaseView)
REFLECT_OPERATIONS(MiniGameEventResultDialogView, UI_ClaimRewards)

void MiniGameEventResultDialogView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }

void MiniGameEventResultDialogView::UI_ClaimRewards() {
    PurchaseDelivery* const delivery = PurchaseDelivery::Instance();
    const std::string id = std::exchange(itemInstanceId, {});
    if (const auto pack = Shop::GetShopPackOfId(itemId); pack && !id.empty() && Shop::CanGive(*pack, RewardOrigin::Reward))
        delivery->Deliver(
            {.transactionId = id,
             .isExpected = true,
             .give = {delivery, [&pack] { Shop::GivePack(*pack, RewardOrigin::Reward); }},
             .settle = {delivery, [id] { services::PlayFabClientAPI::Instance().ConsumeItem({.ItemInstanceId = id}, {}, {}); }}});
    Close();
}

engine::Task<> MiniGameEventResultDialogView::ShowPosition() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
