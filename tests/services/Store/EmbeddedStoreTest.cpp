/*
 * Buys, confirms, restarts and restores at a simulated store, and collects all that the store
 * tells in one string. Buy and Restart let frames pass and then take that string away, so each
 * expectation sees only what is new. The listener also notes the transaction of the latest
 * purchase, which Confirm needs.
 */
#include "services/Store/PlatformStore.h"

#include "tests/EngineTest.h"
#include "tests/engine/files/TemporaryFolder.h"

namespace services {
namespace {

class EmbeddedStoreTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Restart();
    }
    void TearDown() override {
        End();
        store.reset();
        EngineTest::TearDown();
    }
    // As after the game was closed and opened again. Answers what is told then.
    std::string Restart() {
        // The file stays the same, so purchases outlive the object, but mood and refusals begin
        // anew with each store.
        store = std::make_unique<EmbeddedStore>(folder.Path() + "/Store.db", [this] { return Host().UtcNow(); });
        // The listener is set before Start, because starting tells the purchases that are still
        // unconfirmed.
        store->SetListener(
            {{this,
              [this](const StorePurchase& p) {
                  told += p.productId + " ";
                  transaction = p.transactionId;
              }},
             {this, [this](const std::string& id, PurchaseFailure reason) { told += "no " + id + " " + engine::ToText(reason) + " "; }}});
        store->Start({this, [this] { told += "initialized "; }}, {this, [this](const std::string&) { told += "failed "; }});
        return Hear();
    }
    std::string Buy(const std::string& id) {
        store->Buy(id);
        // The store must not answer inside the call.
        EXPECT_EQ(told, "");
        return Hear();
    }
    std::string Hear() {
        Frames(3);
        return std::exchange(told, "");
    }

    engine::TemporaryFolder folder;
    std::unique_ptr<EmbeddedStore> store;
    std::string told, transaction;
};

TEST_F(EmbeddedStoreTest, APaidPurchaseComesUntilItIsConfirmed) {
    EXPECT_EQ(store->FindProduct("orvo.tickets.box"), store->FindProduct("Tickets_Box"));
    EXPECT_EQ(Buy("Tickets_Box"), "Tickets_Box ");
    // The first box is not confirmed yet, so a second can't be bought.
    EXPECT_EQ(Buy("Tickets_Box"), "no Tickets_Box ExistingPurchasePending ");
    EXPECT_EQ(Restart(), "initialized Tickets_Box ");
    store->Confirm(transaction);
    EXPECT_EQ(Restart(), "initialized ");
    // Paid, but the game never heard it.
    store->mood.lostAnswers = 1;
    EXPECT_EQ(Buy("Tickets_Roll"), "");
    EXPECT_EQ(Restart(), "initialized Tickets_Roll ");
}

TEST_F(EmbeddedStoreTest, PlayMoneyHasALimit) {
    EXPECT_EQ(Buy("Tickets_Booth"), "Tickets_Booth ");
    store->Confirm(transaction);
    // The limit must survive a restart, or closing the game would lift it.
    Restart();
    EXPECT_EQ(Buy("Tickets_Booth"), "no Tickets_Booth SoldOut ");
    EXPECT_EQ(Buy("Tickets_Roll"), "Tickets_Roll ");
    // After 23 hours the booth can be bought again; the limit doesn't last a full day.
    Host().Sleep(23 * 3600);
    EXPECT_EQ(Buy("Tickets_Booth"), "Tickets_Booth ");
}

TEST_F(EmbeddedStoreTest, WhatIsRefusedIsNotPaid) {
    // Each purchase takes the next refusal from the front, so the third attempt fails for its own
    // reason.
    store->refusals = {PurchaseFailure::UserCancelled, PurchaseFailure::PaymentDeclined};
    EXPECT_EQ(Buy("Tickets_Roll"), "no Tickets_Roll UserCancelled ");
    EXPECT_EQ(Buy("Tickets_Roll"), "no Tickets_Roll PaymentDeclined ");
    EXPECT_EQ(Buy("Nothing"), "no Nothing ProductUnavailable ");
    store->mood.offline = true;
    EXPECT_EQ(Buy("Tickets_Roll"), "no Tickets_Roll PurchasingUnavailable ");
    // The new store is online again and has no purchase to tell, so none of the refused ones was
    // recorded as paid.
    EXPECT_EQ(Restart(), "initialized ");
}

TEST_F(EmbeddedStoreTest, ASubscriptionCanBeRestored) {
    Buy("Subscription_VIP_599");
    store->Confirm(transaction);
    Buy("Tickets_Roll");
    store->Confirm(transaction);
    // Takes away what was told so far. Both purchases are confirmed, and of the two only the
    // subscription comes back.
    Restart();
    store->Restore({this, [this](const std::string& error) { told += "done" + error; }});
    EXPECT_EQ(Hear(), "Subscription_VIP_599 done");
}

}  // namespace
}  // namespace services
