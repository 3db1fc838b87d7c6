#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "engine/records/Reflect.h"
#include "services/Installed.h"
#include "services/ServiceMood.h"
#include "services/Storage/Database.h"

namespace services {

enum class StoreProductType : int32_t { Consumable, NonConsumable, Subscription };
enum class PurchaseFailure : int32_t {
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    SoldOut,  // for today
    Unknown,
};

struct StoreProduct {
    REFLECTED;
    std::string id;       // that of the shop pack it pays for
    std::string storeId;  // the store's own name for it
    StoreProductType type = StoreProductType::Consumable;
    std::string priceText, currency;  // as the player reads it, and the currency's three letters
    double price = 0;
    bool isAvailable = true;
};
struct StorePurchase {
    std::string productId, transactionId, receipt;
};

// The platform's store for purchases with money. A purchase that was paid comes until it is confirmed: once, and again after each start.
class PlatformStore : public Installed<PlatformStore> {
public:
    // Who is told of purchases. It is set before the start; what comes while nobody listens waits for the next start.
    struct Listener {
        engine::Callback<const StorePurchase&> completed;
        engine::Callback<const std::string&, PurchaseFailure> failed;  // the product's id
    };
    virtual void SetListener(Listener listener) = 0;
    // Ends as "initialized" or "failed" (with the reason), on a later frame.
    virtual void Start(engine::Callback<> initialized, engine::Callback<const std::string&> failed) = 0;
    virtual bool IsInstalled() const = 0;
    // The two-letter code of the store account's country, or a failure text.
    virtual void GetCountry(engine::Callback<const std::string&> succeeded, engine::Callback<const std::string&> failed) = 0;

    virtual const std::vector<StoreProduct>& GetProducts() const = 0;  // none before it has started
    const StoreProduct* FindProduct(const std::string& id) const;      // also by the store's own name; none when it has no such product
    virtual void Buy(const std::string& productId) = 0;                // ends as completed or failed
    virtual void Confirm(const std::string& transactionId) = 0;
    // Tells of all that the player owns for good, and of running subscriptions. Then it answers an error or an empty text.
    virtual void Restore(engine::Callback<const std::string&> answered) = 0;
    virtual std::string PageAddress() const = 0;      // where players rate the game
    virtual bool TakesMoney() const { return true; }  // else the game says so
};

// Sells for play money what "Backend/StoreProducts.json" lists. There is no end of it, so what can be used up is sold once a day.
class EmbeddedStore final : public PlatformStore {
public:
    // Purchases are remembered in this file, or without one until the end. `now` tells the store's time, in UTC.
    explicit EmbeddedStore(
        const std::string& file = {}, std::function<engine::DateTime()> now = [] { return engine::DateTime(); });

    ServiceMood mood;
    bool installed = true;
    bool sellsOnceADay = true;
    std::string country = "CA";
    std::vector<PurchaseFailure> refusals;  // of the next purchases, one each

    void SetListener(Listener l) override { listener = std::move(l); }
    void Start(engine::Callback<> initialized, engine::Callback<const std::string&> failed) override;
    bool IsInstalled() const override { return installed; }
    void GetCountry(engine::Callback<const std::string&> succeeded, engine::Callback<const std::string&> failed) override;
    const std::vector<StoreProduct>& GetProducts() const override { return products; }
    void Buy(const std::string& productId) override;
    void Confirm(const std::string& transactionId) override;
    void Restore(engine::Callback<const std::string&> answered) override;
    std::string PageAddress() const override { return "embedded://store"; }
    bool TakesMoney() const override { return false; }

private:
    void Tell(const std::string& which);  // of the purchases that the SQL condition names
    bool IsSoldOut(const StoreProduct& product);

    Database database;
    const std::function<engine::DateTime()> now;
    std::vector<StoreProduct> products;
    Listener listener;
};

}  // namespace services
