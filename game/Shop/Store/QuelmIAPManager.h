#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "game/Core/Start/Manager.h"
#include "services/Store/PlatformStore.h"

namespace Kelvane::Orvo {

// The platform's store as the game uses it: its prices, purchases with money, and the subscription. It lives for the whole run, since
// purchases come when they like. It gives nothing itself: what was paid for goes to PurchaseDelivery.
class QuelmIAPManager final : public engine::Object, public Manager<QuelmIAPManager> {
public:
    QuelmIAPManager();
    // A step of the start-up, and once more when the game is loaded again. It ends in every case: the game can be played without the store.
    // The web store starts behind it.
    engine::Task<> Connect();

    const services::StoreProduct* GetProduct(const std::string& productId) const;  // or none; also by the store's own name
    std::string GetLocalizedPrice(const std::string& productId) const;             // empty: it can't be had now

    // PackPurchase's part: the player pays in the store's own screen. After a failure they may try again, and this ends only then. One that
    // the store doesn't answer within a minute is on its way.
    enum class Outcome { Delivered, OnItsWay, Cancelled, Failed };
    engine::Task<Outcome> PurchaseItem(std::string productId);
    bool IsPurchasing() const { return purchase.has_value(); }

    // ---- The subscription. Account::IsVIP() is what the game asks; this alone sets it.
    engine::Task<bool> RefreshVIPStatus();  // at each entry of a park. Without an answer from the store all stays as it is
    // The settings' button: all that is the player's for good comes again, and a message says whether there is a subscription.
    void RestorePurchases();

private:
    struct Purchase {
        std::string productId;
        std::optional<Outcome> outcome;  // none while the store has not answered
        bool isBehindAnother = false;    // the store sells it once it has heard that the one before was given
    };
    void OnPurchased(const services::StorePurchase& bought);
    void OnFailed(const std::string& productId, services::PurchaseFailure reason);
    engine::Task<bool> AskToTryAgain(std::string productId);
    engine::Task<> RestoreAndTell();
    void SetVIP(bool isVIP);
    // The backend's inventory may have a copy of what was bought here: it goes, or it would be given again. Then the store hears of it.
    void Settle(const services::StorePurchase& bought);
    void OnSettled(const std::string& packId, bool isConfirmed);

    std::optional<Purchase> purchase;  // that the player waits for
    bool isInitialized = false, isRestoring = false, isSubscriptionKnown = false;
};

}  // namespace Kelvane::Orvo
