/*
 * Runs one sale from the question to the payment. Ask turns away an unknown pack, a second sale
 * and a pack that is not on show, then starts Sell as a task of its own and reads the outcome from
 * a flag both share. Sell marks the sale as going on for as long as it lives, puts the question,
 * checks the offer once more and leaves the payment to Pay, which charges the wallet or goes to
 * the platform's store.
 */
#include "game/Shop/PackPurchase.h"

#include "engine/core/PerRun.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Player/Account.h"
#include "game/Player/RewardTypes.h"
#include "game/Player/Wallet.h"
#include "game/Shop/QuelmIAPManagerTypes.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Store/QuelmIAPManager.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

namespace {

engine::PerRun<bool> isGoingOn;

// Lives in Sell's coroutine frame, so the flag is cleared whichever way that task ends, also when
// it is destroyed in the middle of a wait.
struct GoingOn {
    GoingOn() { isGoingOn = true; }
    ~GoingOn() { isGoingOn = false; }
};

void ReportAnswer(const std::string& packId, const char* answer) {
    AnalyticsWrapper::SendEvent("purchaseClick", {{"purchaseClickProductID", packId},
                                                  {"purchaseClickPlayerLevel", Account::GetPlayerLevel()},
                                                  {"purchaseClickAnswer", answer},
                                                  {"purchaseClickParkContext", SystemManager::Instance()->CurrentGameStatus()}});
}

bool IsForSale(const ShopPack& pack) { return Shop::HasInstance() && Shop::Instance()->ShouldShowPack(pack); }

engine::Task<bool> Pay(std::shared_ptr<const ShopPack> pack) {
    if (pack->priceType != CurrencyTypeEnum::Dollar) {
        const auto price = static_cast<uint64_t>(pack->price);
        // GivePack runs inside Buy, which thereby learns whether the pack could be given.
        const bool isPaid =
            Wallet::Instance()->Buy({{pack->priceType, price}}, [&] { return Shop::GivePack(*pack, RewardOrigin::Purchase); });
        if (isPaid) AnalyticsEvent::PurchaseMade(pack->identificationName, pack->priceType, pack->price, StoreType::GooglePlayStore);
        co_return isPaid;
    }
    const LoadingOverlay overlay;
    // Asked for; deliveries are reported by themselves.
    AnalyticsEvent::PurchaseMade(pack->identificationName, pack->priceType, pack->price, StoreType::GooglePlayStore);
    auto purchase = QuelmIAPManager::Instance()->PurchaseItem(pack->identificationName);
    // Any other outcome makes Ask answer false, even if the pack arrives later through
    // PurchaseDelivery.
    co_return co_await purchase == QuelmIAPManager::Outcome::Delivered;
}

void TellNotForSale() { GameWarningMessageView::ShowGameWarningLocalizedMessage("shop__not_for_sale", GameWarningMessageType::Normal); }

// Both pointers are taken by value, so the pack and the flag outlive the screen that asked.
engine::Task<> Sell(std::shared_ptr<const ShopPack> pack, std::shared_ptr<bool> isSold) {
    const GoingOn goingOn;
    AnalyticsWrapper::SendEvent("purchaseLook", {{"purchaseLookProductID", pack->identificationName},
                                                 {"purchaseLookParkContext", SystemManager::Instance()->CurrentGameStatus()}});
    auto question = ShopDialogView::Ask(pack);
    const bool isWanted = co_await question;
    ReportAnswer(pack->identificationName, isWanted ? "Yes" : "No");
    if (!isWanted) co_return;
    if (!IsForSale(*pack)) co_return TellNotForSale();  // its offer has ended meanwhile
    auto payment = Pay(pack);
    *isSold = co_await payment;
}

}  // namespace

bool PackPurchase::IsGoingOn() { return *isGoingOn; }

engine::Task<bool> PackPurchase::Ask(std::string packId) {
    const auto pack = Shop::GetShopPackOfId(packId);
    if (!pack || *isGoingOn) co_return false;
    // Checked before IsForSale, so that a VIP reads this reason and not the general one.
    if (packId == Shop::SUBSCRIPTION_VIP && Account::Instance()->IsVIP()) {
        GameDialog::Notice("subscription__vip", "shop_button__error_VIP")->Show();
        co_return false;
    }
    if (!IsForSale(*pack)) {
        TellNotForSale();
        co_return false;
    }
    // Stays false on each early way out of Sell: declined, no longer for sale, or not paid.
    const auto isSold = std::make_shared<bool>(false);
    const auto sale = engine::StartTask(Sell(pack, isSold));  // by itself: the screen that asks may go
    co_await engine::Until([&sale] { return !sale.IsRunning(); });
    co_return *isSold;
}

}  // namespace Kelvane::Orvo
