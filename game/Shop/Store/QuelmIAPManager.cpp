/*
 * Buys packs through the platform's store, hands what was paid for to PurchaseDelivery and keeps
 * the VIP mark in step with the subscription. PurchaseItem notes the one running purchase and
 * waits, while the store's listener, OnPurchased or OnFailed, writes the outcome into it. Settle,
 * passed along with each delivery, uses up the PlayFab copy before it confirms the purchase to the
 * store. Nothing can be bought or restored until Connect has succeeded, and delivery has to be
 * loaded before that.
 */
#include "game/Shop/Store/QuelmIAPManager.h"

#include <algorithm>
#include <optional>

#include "engine/core/Clock.h"
#include "game/Analytics/AnalyticsTypes.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Engagement/Announcements.h"
#include "game/HUD/MainHUDView.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"
#include "game/Player/SessionReports.h"
#include "game/Shop/PurchaseDelivery.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/SpecialPacks.h"
#include "game/Shop/Store/WebStore.h"
#include "game/Shop/WebStoreAccessControl.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewRegistrar.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

// Counted on the unscaled clock. A purchase without an answer by then ends as OnItsWay, not as
// Failed, since the store may still report it.
static constexpr double LONGEST_WAIT = 60;

QuelmIAPManager::QuelmIAPManager() {
    // Set before Connect starts the store, so that purchases it reports while starting already
    // find a listener.
    services::PlatformStore::Instance().SetListener(
        {.completed = {this, &QuelmIAPManager::OnPurchased}, .failed = {this, &QuelmIAPManager::OnFailed}});
}

// Ends after success and failure alike, so whoever waits for it must look at isInitialized to know
// which it was.
engine::Task<> QuelmIAPManager::Connect() {
    // Shared with the callbacks, which hold their own copies of the pointer.
    const auto isAnswered = std::make_shared<bool>(false);
    const auto answer = [this, isAnswered](bool hasStarted) {
        // A failed start doesn't take back an earlier success.
        isInitialized |= hasStarted;
        *isAnswered = true;
    };
    const auto fail = [answer](const std::string& reason) {
        DebugTools::LogError("[IAP] InAppPurchaseManager -- OnInitializeFailed error: " + reason);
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
        // Noted before Buy, because OnPurchased and OnFailed compare the store's answer with it.
        purchase = Purchase{productId, {}};
        services::PlatformStore::Instance().Buy(productId);
        const double end = engine::Clock::UnscaledTime() + LONGEST_WAIT;
        // Reads through purchase at each check, so the callbacks may write its fields but must not
        // clear it during the wait.
        co_await engine::Until([this, end] { return purchase->outcome || engine::Clock::UnscaledTime() > end; });
        // Taken out before anything is shown: an answer that comes later finds no purchase here,
        // and is delivered as an unexpected one.
        const Purchase ended = *std::exchange(purchase, std::nullopt);
        // No outcome means that the time ran out.
        const Outcome outcome = ended.outcome.value_or(Outcome::OnItsWay);
        if (outcome == Outcome::OnItsWay) GameDialog::Notice("shop__on_its_way__title", "shop__on_its_way__message")->Show();
        if (outcome != Outcome::Failed) co_return outcome;
        auto question = AskToTryAgain(productId);
        if (!co_await question) co_return outcome;
    }
}

// Takes purchases that nobody waits for as well, such as one answered after PurchaseItem gave up.
// A product that isn't found keeps the id that the store reported.
void QuelmIAPManager::OnPurchased(const services::StorePurchase& bought) {
    const auto* const product = GetProduct(bought.productId);
    const std::string packId = product ? product->id : bought.productId;
    // One that the player has already, and the store hasn't heard it, is no answer to them.
    const bool wasGiven = PurchaseDelivery::HasInstance() && PurchaseDelivery::Instance()->WasDelivered(bought.transactionId);
    const bool isExpected = purchase && purchase->productId == packId && !wasGiven;
    if (packId == Shop::SUBSCRIPTION_VIP) {
        isSubscriptionKnown = true;
        SetVIP(true);  // before the pack: what it brings asks for it
        // A restore only tells that the subscription runs. Going on would hand its pack to
        // delivery again, unless it is the very purchase that is awaited.
        if (isRestoring && !isExpected) return;
    }
    const auto settle = [this, bought] { Settle(bought); };
    const bool isGiven = PurchaseDelivery::Deliver({.transactionId = bought.transactionId,
                                                    .packId = packId,
                                                    .receipt = bought.receipt,
                                                    .isExpected = isExpected,
                                                    .settle = {this, settle}});
    // What was paid for but can't be given now is on its way, so the player isn't asked to try
    // again.
    if (isExpected) purchase->outcome = isGiven ? Outcome::Delivered : Outcome::OnItsWay;
}

void QuelmIAPManager::OnFailed(const std::string& productId, services::PurchaseFailure reason) {
    AnalyticsWrapper::SendEvent("purchaseError", {{"purchaseProductID", productId}, {"errorPurchase", reason}});
    // Each failure is reported to analytics, but only that of the awaited product may end the
    // wait.
    if (!purchase || purchase->productId != productId) return;
    using enum services::PurchaseFailure;
    // One was paid before: the store tells of it once more when it is asked.
    if (reason == DuplicateTransaction || reason == ExistingPurchasePending) {
        // No outcome is set, so PurchaseItem waits on. Once the older purchase is settled,
        // OnSettled buys again.
        purchase->isBehindAnother = true;
        return services::PlatformStore::Instance().Start({}, {});
    }
    if (reason == SoldOut) GameDialog::Notice("shop__sold_out__title", "shop__sold_out__message")->Show();
    // Only Failed leads to the question whether to try again. SoldOut counts as Cancelled, as its
    // own notice has just been shown.
    purchase->outcome = reason == UserCancelled || reason == SoldOut ? Outcome::Cancelled : Outcome::Failed;
}

// Tells whether the store answered, not whether the player is a VIP. It is false at once if the
// store isn't connected or another restore is running.
engine::Task<bool> QuelmIAPManager::RefreshVIPStatus() {
    if (!isInitialized || isRestoring) co_return false;
    isRestoring = true;
    const auto answer = std::make_shared<std::optional<bool>>();
    services::PlatformStore::Instance().Restore({this, [answer](const std::string& error) { *answer = error.empty(); }});
    co_await engine::Until([&answer] { return answer->has_value(); });
    isRestoring = false;
    // A failed restore says nothing of the subscription, so the mark stays as it was. After a
    // successful one it is taken away if no subscription has been reported to this manager.
    if (**answer) SetVIP(isSubscriptionKnown);
    co_return **answer;
}

void QuelmIAPManager::SetVIP(bool isVIP) {
    // Without an account the news isn't lost: isSubscriptionKnown keeps it for the next refresh.
    if (Account::HasInstance()) Account::Instance()->Set(&AccountSaveData::VIP, isVIP);
}

// The copy goes first: until then the store is not told, so it brings the purchase again, and this is tried again.
void QuelmIAPManager::Settle(const services::StorePurchase& bought) {
    const auto* const product = GetProduct(bought.productId);
    // PlayFab's inventory is searched by the store's id, while OnSettled compares the pack's.
    const std::string itemId = product ? product->storeId : bought.productId, packId = product ? product->id : bought.productId;
    const auto confirm = [this, packId, id = bought.transactionId] {
        services::PlatformStore::Instance().Confirm(id);
        OnSettled(packId, true);
    };
    const auto fail = [this, packId](const services::PlayFabError&) { OnSettled(packId, false); };
    const auto found = [this, itemId, confirm, fail](const services::GetUserInventoryResult& result) {
        const auto copy = std::ranges::find(result.Inventory, itemId, &services::ItemInstance::ItemId);
        // No copy, nothing to use up. This also lets a repeated attempt finish whose copy went the
        // last time but whose confirmation did not.
        if (copy == result.Inventory.end()) return confirm();
        services::PlayFabClientAPI::Instance().ConsumeItem({.ItemInstanceId = copy->ItemInstanceId},
                                                           {this, [confirm](const auto&) { confirm(); }}, {this, fail});
    };
    services::PlayFabClientAPI::Instance().GetUserInventory({}, {this, found}, {this, fail});
}
// Matters only to a purchase that stood behind an older one. If that one had been given before,
// OnPurchased set no outcome for it, and the new purchase can start now.
void QuelmIAPManager::OnSettled(const std::string& packId, bool isConfirmed) {
    // The mark is cleared as it is read, so a second settlement doesn't buy once more.
    if (!purchase || purchase->productId != packId || !std::exchange(purchase->isBehindAnother, false)) return;
    // The wait in PurchaseItem isn't begun anew: its time still counts from the first Buy.
    if (isConfirmed)
        services::PlatformStore::Instance().Buy(packId);
    else
        purchase->outcome = Outcome::Failed;
}

// Empty if the store isn't connected, doesn't know the product or doesn't sell it now.
std::string QuelmIAPManager::GetLocalizedPrice(const std::string& productId) const {
    const auto* const product = isInitialized ? GetProduct(productId) : nullptr;
    return product && product->isAvailable ? product->priceText : "";
}

engine::Task<bool> QuelmIAPManager::AskToTryAgain(std::string productId) {
    const auto isAccepted = std::make_shared<bool>(false);
    const auto dialog = GameDialog::Notice("popup__purchase_canceled__title", "popup__purchase_canceled__message",
                                           {this, [isAccepted](const engine::Data&, GameDialogView*) { *isAccepted = true; }},
                                           "popup__purchase_canceled__button");
    dialog->closeButtonEnabled = true;
    dialog->Show();
    // Waits for the dialog to go, not for its button: closing it leaves isAccepted false, which is
    // a no.
    co_await engine::Until([] { return !ModalPanelsManager::Instance()->IsRequested(View::GameDialogView); });
    AnalyticsWrapper::SendEvent("purchaseFail", {{"purchaseFailProductID", productId},
                                                 {"purchaseRetry", *isAccepted ? "Yes" : "No"},
                                                 {"purchaseFailParkContext", SystemManager::Instance()->CurrentGameStatus()}});
    co_return *isAccepted;
}

// ---- The subscription

void QuelmIAPManager::RestorePurchases() { StartTask(RestoreAndTell()); }

engine::Task<> QuelmIAPManager::RestoreAndTell() {
    bool isAnswered = false;
    {
        // Lives only in this block, so the overlay is gone before a notice is shown.
        const LoadingOverlay overlay;
        auto refresh = RefreshVIPStatus();
        isAnswered = co_await refresh;
    }
    if (!Account::HasInstance()) co_return;  // the game is being loaded again, and asks anew
    if (!isAnswered) {
        GameDialog::Notice("generic__error", "generic__error_server")->Show();
        co_return;
    }
    const bool isVIP = Account::Instance()->IsVIP();
    GameDialog::Notice("subscription__vip", isVIP ? "shop_button__error_VIP" : "view__settings__restore_vip__error")->Show();
}

// At once: the shop gives way, unless a building waits in the hand.
static void WelcomeSubscriber() {
    AnalyticsWrapper::SendEvent(
        "subscribeToVIP", {{"subscribeVIPStatus", SessionReports::GetVIPStatus()}, {"subscribePlayerLevel", Account::GetPlayerLevel()}});
    if (!ViewRegistrar::IsAnyOpen(&ViewRecord::building)) MainHUDView::ClearScreen();
    CardInventory::GiveMonthlyVIPPack(false, false);
    // Forced, because the test below of who is due would turn away a player who is a VIP by now.
    Announcements::Show("VIP", true);
}
static const bool subscription =
    SpecialPacks::Add(Shop::SUBSCRIPTION_VIP, {.canGive = &SystemManager::IsPlayingMainPark, .give = &WelcomeSubscriber});

// Once a month whoever has no subscription reads of it, and new subscribers at once that it runs.
static const bool announcement = Announcements::Add("VIP", 10, [](bool isForced) -> std::string {
    Account& account = *Account::Instance();
    const engine::DateTime now = TimeManager::Instance().GetDateTime();
    const auto last = account.GetDate(&AccountSaveData::VIPPopup);
    const auto pack = Shop::GetShopPackOfId(Shop::SUBSCRIPTION_VIP);
    const bool isDue = pack && FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::VipPurchase) && Shop::HasInstance() &&
                       Shop::Instance()->ShouldShowPack(*pack) && !account.IsVIP() && (!last || now > last->AddMonths(1));
    if (!isForced && !isDue) return "";
    // A forced one sets the date too, and so starts the month anew.
    account.SetDate(&AccountSaveData::VIPPopup, now);
    return "Announcements/VIP";
});

// ---- When it is made

// Without the store the game can be played all the same.
static const bool connection =
    StartUp::SetStep(LoadingStepId::InitializeStore, [](SystemManager&, engine::Callback<> next, engine::Callback<float> onProgress) {
        // Delivery comes first, since the store may report purchases as soon as it starts and
        // OnPurchased passes them on. The HasInstance tests let this step run again without making
        // anything twice.
        if (!PurchaseDelivery::HasInstance()) PurchaseDelivery::Create();
        PurchaseDelivery::Instance()->Load();
        if (!QuelmIAPManager::HasInstance()) QuelmIAPManager::Create();
        const bool hasWebStore = FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::WebStore) &&
                                 WebStoreAccessControl::Instance()->IsPurchaseAllowed(SystemManager::Instance()->GetCountryCode());
        // Made before Connect, which starts the web store only if it exists.
        if (hasWebStore && !WebStore::HasInstance()) WebStore::Create();
        // Takes the callbacks as parameters, not as captures: the coroutine keeps its parameters,
        // while captures would go with the lambda before it ends.
        const auto connect = [](engine::Callback<> whenOver, engine::Callback<float> progress) -> engine::Task<> {
            auto connecting = QuelmIAPManager::Instance()->Connect();
            co_await connecting;
            progress(1);
            whenOver();
        };
        engine::StartTask(connect(std::move(next), std::move(onProgress)));
    });

// Asks again at the start of each park, so a subscription that began or was reported before the
// account was there still reaches it.
static const bool refreshed = ParkStartUp::Add(ParkStage::Systems, 92, Parks::All,
                                               [](ParkManager&) { engine::StartTask(QuelmIAPManager::Instance()->RefreshVIPStatus()); });

}  // namespace Kelvane::Orvo
