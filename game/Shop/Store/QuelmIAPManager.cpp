#include "game/Shop/Store/QuelmIAPManager.h"

#include <algorithm>
#include <optional>

#include "engine/core/Clock.h"
#include "game/Analytics/AnalyticsTypes.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Park.h"
#include "game/Player/Account.h"
#include "game/Shop/PurchaseDelivery.h"
#include "game/Shop/Shop.h"
#include "game/Shop/Store/WebStore.h"
#include "game/ViewManager/GameDialog.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

static constexpr double LONGEST_WAIT = 60;

QuelmIAPManager::QuelmIAPManager() {
    services::PlatformStore::Instance().SetListener(
        {.completed = {this, &QuelmIAPManager::OnPurchased}, .failed = {this, &QuelmIAPManager::OnFailed}});
}

engine::Task<> QuelmIAPManager::Connect() {
    const auto isAnswered = std::make_shared<bool>(false);
    const auto answer = [this, isAnswered](bool hasStarted) {
        isInitialized |= hasStarted;
        *isAnswered = true;
    };
    const auto fail = [answer](const std::string& reason) {
        AnalyticsWrapper::SendGameError(GameErrorCode::Store, reason);
        answer(false);
    };
    services::PlatformStore::Instance().Start({this, [answer] { answer(true); }}, {this, fail});
    co_await engine::Until([&isAnswered] { return *isAnswered; });
    if (!WebStore::HasInstance()) co_return;
    auto web = WebStore::Instance()->Start();
    co_await web;
}

const services::StoreProduct* QuelmIAPManager::GetProduct(const std::string& productId) const {
    return services::PlatformStore::Instance().FindProduct(productId);
}

engine::Task<QuelmIAPManager::Outcome> QuelmIAPManager::PurchaseItem(std::string productId) {
    const auto* const product = GetProduct(productId);
    if (purchase || !isInitialized || !product || !product->isAvailable) {
        GameDialog::Notice("generic__error", "generic__error_server")->Show();
        co_return Outcome::Failed;
    }
    for (;;) {
        purchase = Purchase{productId, {}};
        services::PlatformStore::Instance().Buy(productId);
        const double end = engine::Clock::UnscaledTime() + LONGEST_WAIT;
        co_await engine::Until([this, end] { return purchase->outcome || engine::Clock::UnscaledTime() > end; });
        const Purchase ended = *std::exchange(purchase, std::nullopt);
        const Outcome outcome = ended.outcome.value_or(Outcome::OnItsWay);
        if (outcome == Outcome::OnItsWay) GameDialog::Notice("shop__on_its_way__title", "shop__on_its_way__message")->Show();
        if (outcome != Outcome::Failed) co_return outcome;
        auto question = AskToTryAgain();
        if (!co_await question) co_return outcome;
    }
}

void QuelmIAPManager::OnPurchased(const services::StorePurchase& bought) {
    const auto* const product = GetProduct(bought.productId);
    const std::string packId = product ? product->id : bought.productId;
    const bool isExpected = purchase && purchase->productId == packId;
    if (packId == Shop::SUBSCRIPTION_VIP) {
        isSubscriptionKnown = true;
        SetVIP(true);  // before the pack: what it brings asks for it
        if (isRestoring && !isExpected) return;
    }
    const auto settle = [this, bought] { RemoveInventoryCopy(bought); };
    const bool isGiven = PurchaseDelivery::Instance()->Deliver({.transactionId = bought.transactionId,
                                                                .packId = packId,
                                                                .receipt = bought.receipt,
                                                                .isExpected = isExpected,
                                                                .settle = {this, settle}});
    if (isExpected) purchase->outcome = isGiven ? Outcome::Delivered : Outcome::OnItsWay;
}

void QuelmIAPManager::OnFailed(const std::string& productId, services::PurchaseFailure reason) {
    AnalyticsWrapper::SendEvent("purchaseError", {{"purchaseProductID", productId}, {"errorPurchase", reason}});
    if (!purchase || purchase->productId != productId) return;
    using enum services::PurchaseFailure;
    if (reason == DuplicateTransaction || reason == ExistingPurchasePending)  // it was paid before: the store tells
                                                                              // of it once more when it is asked
        return services::PlatformStore::Instance().Start({}, {});
    purchase->outcome = reason == UserCancelled ? Outcome::Cancelled : Outcome::Failed;
}

engine::Task<bool> QuelmIAPManager::RefreshVIPStatus() {
    if (!isInitialized || isRestoring) co_return false;
    isRestoring = true;
    const auto answer = std::make_shared<std::optional<bool>>();
    services::PlatformStore::Instance().Restore({this, [answer](const std::string& error) { *answer = error.empty(); }});
    co_await engine::Until([&answer] { return answer->has_value(); });
    isRestoring = false;
    if (**answer) SetVIP(isSubscriptionKnown);
    co_return **answer;
}

void QuelmIAPManager::SetVIP(bool isVIP) {
    if (Account::HasInstance()) Account::Instance()->Set(&AccountSaveData::VIP, isVIP);
}

// The copy goes first: until then the store is not told, so it brings the purchase again, and this is tried again.
void QuelmIAPManager::RemoveInventoryCopy(const services::StorePurchase& bought) {
    const auto* const product = GetProduct(bought.productId);
    const std::string itemId = product ? product->storeId : bought.productId;
    const auto confirm = [id = bought.transactionId] { services::PlatformStore::Instance().Confirm(id); };
    const auto found = [this, itemId, confirm](const services::GetUserInventoryResult& result) {
        const auto copy = std::ranges::find(result.Inventory, itemId, &services::ItemInstance::ItemId);
        if (copy == result.Inventory.end()) return confirm();
        services::PlayFabClientAPI::Instance().ConsumeItem({.ItemInstanceId = copy->ItemInstanceId},
                                                           {this, [confirm](const auto&) { confirm(); }}, {});
    };
    services::PlayFabClientAPI::Instance().GetUserInventory({}, {this, found}, {});
}

std::string QuelmIAPManager::GetLocalizedPrice(const std::string&) const {
    NOT_BUILT_YET("");
    return {};
}
void QuelmIAPManager::RestorePurchases() { NOT_BUILT_YET(""); }
engine::Task<bool> QuelmIAPManager::AskToTryAgain() {
    NOT_BUILT_YET("");
    co_return false;
}
}  // namespace Kelvane::Orvo
