/*
 * Runs a store on a small database with two tables: the purchases, and the last sale time of a
 * product. Start, Buy and Restore go through the mood first and end on a later frame; the
 * purchases they have to report reach the listener by way of Tell. A purchase is told after Buy,
 * and again at a later Start until Confirm, which deletes a consumable and marks other products
 * for Restore.
 */
#include <algorithm>

#include "engine/core/Log.h"
#include "engine/resources/Assets.h"
#include "services/Store/PlatformStore.h"

namespace services {

REFLECT(StoreProduct, id, storeId, type, priceText, currency, price, isAvailable)

namespace {

constexpr const char* UNREACHABLE = "The store can't be reached";

}  // namespace

const StoreProduct* PlatformStore::FindProduct(const std::string& id) const {
    const auto& products = GetProducts();
    // The product's own id goes first, so a storeId that equals another product's id can't hide
    // that product.
    auto found = std::ranges::find(products, id, &StoreProduct::id);
    if (found == products.end()) found = std::ranges::find(products, id, &StoreProduct::storeId);
    return found == products.end() ? nullptr : &*found;
}

EmbeddedStore::EmbeddedStore(const std::string& file, std::function<engine::DateTime()> now) : database(file), now(std::move(now)) {
    database.SetSchema({{"Store",
                         {"CREATE TABLE purchases(transactionId INTEGER PRIMARY KEY AUTOINCREMENT, productId TEXT NOT NULL,"
                          " isConfirmed INTEGER NOT NULL DEFAULT 0)",
                          "CREATE TABLE sales(productId TEXT PRIMARY KEY, time INTEGER NOT NULL)"}}});
}

void EmbeddedStore::Start(engine::Callback<> initialized, engine::Callback<const std::string&> failed) {
    mood.Answer([=, this](Outcome outcome) {
        if (outcome != Outcome::Answered) return void(failed(UNREACHABLE));
        // A list that was read stays through a second Start, so pointers from FindProduct stay
        // good. If it can't be read it is empty, and Buy answers ProductUnavailable.
        if (products.empty())
            if (const auto text = engine::Assets::ReadFile("Backend/StoreProducts.json"))
                products = engine::ReadRecords<StoreProduct>(*text).value_or(std::vector<StoreProduct>());
        initialized();
        Tell("WHERE isConfirmed=0");
    });
}

void EmbeddedStore::GetCountry(engine::Callback<const std::string&> succeeded, engine::Callback<const std::string&> failed) {
    mood.Answer([=, this](Outcome o) { o == Outcome::Answered ? succeeded(country) : failed(UNREACHABLE); });
}

void EmbeddedStore::Tell(const std::string& which) {
    // Gathered first, because the listener may call Confirm, which changes the table that these
    // rows are read from. `which` becomes part of the SQL, so it has to be a fixed condition like
    // those of the callers here.
    std::vector<StorePurchase> purchases;
    database.Query(("SELECT transactionId, productId FROM purchases " + which + " ORDER BY transactionId").c_str(), {},
                   [&](const Database::Row& row) {
                       purchases.push_back({row.Text(1), row.Text(0), "{\"transactionId\":" + row.Text(0) + "}"});
                   });
    for (const StorePurchase& purchase : purchases) listener.completed(purchase);
}

bool EmbeddedStore::IsSoldOut(const StoreProduct& product) {
    constexpr engine::TimeSpan A_DAY(20 * engine::TimeSpan::PER_HOUR);  // for who comes a little earlier than the day before
    const engine::DateTime today = now();                               // a later sale is of a clock that was ahead
    bool isSoldOut = false;
    // A sale at 18:00 blocks until 14:00 on the next day; at 14:00 sharp its time equals the lower
    // bound and no longer counts.
    database.Query("SELECT 1 FROM sales WHERE productId=? AND time>? AND time<=?", {product.id, (today - A_DAY).Ticks(), today.Ticks()},
                   [&](const Database::Row&) { isSoldOut = true; });
    return isSoldOut && sellsOnceADay && product.type == StoreProductType::Consumable;
}

void EmbeddedStore::Buy(const std::string& productId) {
    mood.Answer([=, this](Outcome outcome) {
        const StoreProduct* const product = FindProduct(productId);
        const auto refuse = [&](PurchaseFailure reason) { listener.failed(productId, reason); };
        // Lost passes here: the purchase is made and written, and just the telling is left out.
        if (outcome == Outcome::Offline || outcome == Outcome::Failed) return refuse(PurchaseFailure::PurchasingUnavailable);
        if (!product || !product->isAvailable) return refuse(PurchaseFailure::ProductUnavailable);
        // A prepared refusal is used up by a purchase that gets this far, so one of an unknown
        // product leaves it for the next.
        if (!refusals.empty()) {
            const PurchaseFailure reason = refusals.front();
            refusals.erase(refusals.begin());
            return refuse(reason);
        }
        bool isPending = false;
        database.Query("SELECT 1 FROM purchases WHERE productId=? AND isConfirmed=0", {product->id},
                       [&](const Database::Row&) { isPending = true; });
        if (isPending) return refuse(PurchaseFailure::ExistingPurchasePending);
        if (IsSoldOut(*product)) return refuse(PurchaseFailure::SoldOut);
        const bool isSold = database.Together([&] {
            database.Run("INSERT OR REPLACE INTO sales VALUES(?, ?)", {product->id, now().Ticks()});
            // The purchase goes in last, since last_insert_rowid() below must give its row and not
            // that of the sale.
            database.Run("INSERT INTO purchases(productId) VALUES(?)", {product->id});
        });
        if (!isSold) return refuse(PurchaseFailure::Unknown);
        // A lost answer comes with the next start.
        if (outcome == Outcome::Answered) Tell("WHERE transactionId=last_insert_rowid()");
    });
}

// A product that is no longer listed counts as one to keep. Deleting a consumable leaves its row
// in `sales`, so the daily limit still holds, and AUTOINCREMENT doesn't give its number out again.
void EmbeddedStore::Confirm(const std::string& transactionId) {
    const StoreProduct* product = nullptr;
    database.Query("SELECT productId FROM purchases WHERE transactionId=?", {transactionId},
                   [&](const Database::Row& row) { product = FindProduct(row.Text(0)); });
    // What is used up is forgotten; the rest can be restored.
    if (product && product->type == StoreProductType::Consumable)
        database.Run("DELETE FROM purchases WHERE transactionId=?", {transactionId});
    else
        database.Run("UPDATE purchases SET isConfirmed=1 WHERE transactionId=?", {transactionId});
}

void EmbeddedStore::Restore(engine::Callback<const std::string&> answered) {
    mood.Answer([=, this](Outcome outcome) {
        // What is restored reaches the listener before the answer, so the answer marks the end.
        if (outcome == Outcome::Answered) Tell("WHERE isConfirmed=1");
        answered(outcome == Outcome::Answered ? "" : UNREACHABLE);
    });
}

}  // namespace services

REFLECT_ENUM(services::StoreProductType, Consumable, NonConsumable, Subscription)
REFLECT_ENUM(services::PurchaseFailure, PurchasingUnavailable, ExistingPurchasePending, ProductUnavailable, SignatureInvalid, UserCancelled,
             PaymentDeclined, DuplicateTransaction, SoldOut, Unknown)
