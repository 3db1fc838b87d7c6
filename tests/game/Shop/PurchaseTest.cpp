// Packs for money, on a bad day: each that was paid for is given once, whatever is lost, left, closed or killed meanwhile.
#include <cstdlib>
#include <random>

#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Views/CardCeremony.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/PurchaseDelivery.h"
#include "game/Shop/Shop.h"
#include "game/Shop/Store/QuelmIAPManager.h"
#include "game/Shop/Store/WebStore.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "game/Shop/Views/VIPMonthlySubscription.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "services/Store/PlatformStore.h"
#include "services/WebShop/WebShop.h"
#include "tests/game/Park/DiskPhotograph.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class PurchaseTest : public EditorTest {
protected:
    static constexpr const char* TICKETS = "Tickets_Roll";
    // What one roll adds to the tickets. The tests compare the tickets with the number of sales
    // times this, so a pack given twice or not at all shows as a difference of 40.
    static constexpr uint64_t IN_IT = 40;

    // Reads hasLimit while the services are being prepared, so a test has to set it before
    // OpenPark.
    void PrepareServices() override { Store().sellsOnceADay = hasLimit; }
    static services::EmbeddedStore& Store() { return dynamic_cast<services::EmbeddedStore&>(services::PlatformStore::Instance()); }
    static uint64_t Tickets() { return Wallet::Instance()->GetHardCurrency(); }
    // As a player does: whatever asks is answered, and what was bought is looked at.
    void AnswerDialogs() {
        PassCelebrations();
        // At most ten dialogs, so that one which keeps coming back fails the test instead of
        // holding it forever.
        for (int i = 0; i < 10 && IsOpen(View::GameDialogView); ++i) {
            ViewManager::Instance().RemoveView(View::GameDialogView);
            Pass(0.5);
        }
    }
    void Buy() {
        engine::StartTask(PackPurchase::Ask(TICKETS));
        Pass(0.5);
        // If the dialog does not come, for example because a purchase is still going on, nothing
        // is bought and the test goes on.
        if (IsOpen(View::ShopDialogView)) TapElement(View::ShopDialogView, "buy");
    }
    void OpenWebStore() {
        // A restart can leave no web store behind, so it is made again where it is missing.
        if (!WebStore::HasInstance()) WebStore::Create();
        engine::StartTask(WebStore::Instance()->Start());
        EXPECT_TRUE(PassUntil([] { return WebStore::Instance()->IsAvailable(); }, 20));
    }
    // In the browser, and back in the game.
    void BuyOnTheWeb() {
        const auto answered = [this](const services::WebShop::Answer& answer) {
            // Only answers without an error count as sold: the comparison adds 1 or 0.
            soldOnTheWeb += answer.error == services::WebShopError::None;
        };
        services::WebShop::Instance().Buy(TICKETS, {WebStore::Instance(), answered});
        Pass(0.5);
        EventSystem::Dispatch<ApplicationStateEvent::ApplicationResumed>();
    }
    void KillAndReopen() {
        // The photograph is taken before the game ends and put back afterwards. Whatever the
        // orderly end still saves is lost with that, as if the game had been killed.
        const DiskPhotograph photograph(Host());
        End();
        photograph.PutBack();
        OpenPark();
    }
    // How many the store has sold so far: it counts them.
    uint64_t CountSold() {
        // Buys one more roll itself and reads the number of that transaction from the save. After
        // 4 sales the new one is number 5, so 5 is returned, and the tickets must be read after
        // this call, not before. Without a delivered transaction the result is 0.
        AnswerDialogs();
        Buy();
        EXPECT_TRUE(PassUntil([] { return !PackPurchase::IsGoingOn(); }, 90));
        Pass(1);
        const auto record = PurchaseSaveData::LoadSaveData();
        return record && !record->deliveredTransactions.empty() ? std::stoull(record->deliveredTransactions.back()) : 0;
    }

    uint64_t soldOnTheWeb = 0;
    bool hasLimit = false;
};

TEST_F(PurchaseTest, GivesEachPaidPackOnce) {
    // Longer frames, so that the many minutes of this test take fewer of them.
    secondsAFrame = 0.1;
    OpenPark();
    OpenWebStore();
    const uint64_t before = Tickets();
    // The same numbers come at each run unless SEED is set; with it the test also lasts 16 days
    // and not 6.
    std::mt19937 random(std::getenv("SEED") ? static_cast<uint32_t>(std::atoi(std::getenv("SEED"))) : 28u);
    // The remainder lies between 0 and 99, so chance(25) is true for 0 to 24.
    const auto chance = [&](int percent) { return static_cast<int>(random() % 100) < percent; };
    const int days = std::getenv("SEED") ? 16 : 6;
    for (int day = 0; day < days; ++day) {
        SCOPED_TRACE(day);
        services::ServiceMood& mood = Store().mood;
        // Each day starts without the troubles of the day before. The lines below can overrule
        // each other: a duplicate replaces a cancellation, and 100 seconds replace 5.
        mood = {};
        Store().refusals.clear();
        if (chance(25)) mood.lostAnswers = 1;
        if (chance(15)) mood.failures = 1;
        if (chance(15)) Store().refusals = {services::PurchaseFailure::UserCancelled};
        if (chance(10)) Store().refusals = {services::PurchaseFailure::DuplicateTransaction};
        if (chance(25)) mood.seconds = 5;
        if (chance(10)) mood.seconds = 100;  // the store lets the player wait for longer than they do
        const bool isOnTheWeb = chance(25);
        isOnTheWeb ? BuyOnTheWeb() : Buy();
        // In 30 of 100 cases the game goes on almost at once, in 30 % of the other 70, which is
        // 21, it waits for 70 seconds, and in the remaining 49 for 7. So what follows can hit a
        // purchase at its start, in its middle or after its end.
        Pass(chance(30) ? 0.2 : chance(30) ? 70 : 7);
        if (chance(20)) AnswerDialogs();
        if (chance(15)) {
            GoToHub();
            Pass(2);
            OpenFromHub();
        } else if (chance(35)) {
            // A killed game loses what it had not saved yet, while Reopen ends it in order.
            chance(50) ? KillAndReopen() : Reopen();
            OpenWebStore();
        }
        AnswerDialogs();
    }
    Store().mood = {};
    Store().refusals.clear();
    // Longer than the 100 seconds that the slowest answer takes, so that nothing is still on its
    // way.
    Pass(120);
    AnswerDialogs();
    // A new start and the return to the game give both stores the occasion to tell of purchases
    // that are still open.
    Reopen();
    OpenWebStore();
    EventSystem::Dispatch<ApplicationStateEvent::ApplicationResumed>();
    Pass(15);
    // A delivery can wait for the player to close something, so dialogs are answered between the
    // looks. The number of rounds is limited, and the check below tells if it was not enough.
    for (int i = 0; i < 20 && PurchaseDelivery::Instance()->IsDelivering(); ++i) {
        AnswerDialogs();
        Pass(3);
    }
    EXPECT_FALSE(PurchaseDelivery::Instance()->IsDelivering());
    Pass(10);
    const uint64_t sold = CountSold() + soldOnTheWeb;
    // CountSold has bought one itself, so more than 1 on its side means that the random days sold
    // at least one there too.
    EXPECT_GT(sold, soldOnTheWeb + 1);
    // With 5 sold by the store and 2 on the web, there must be 7 * 40 = 280 more tickets than
    // before.
    EXPECT_EQ(Tickets(), before + sold * IN_IT);
    Reopen();
    Pass(5);
    EXPECT_EQ(Tickets(), before + sold * IN_IT) << "and it is still so at the next start";
}

TEST_F(PurchaseTest, SaysThatItTakesPlayMoneyAndHowMuch) {
    hasLimit = true;
    OpenPark(MakesPictures());
    const uint64_t before = Tickets();
    engine::StartTask(PackPurchase::Ask(TICKETS));
    Pass(0.5);
    Picture("PlayMoney_Asked");
    EXPECT_EQ(FindElement(View::ShopDialogView, "infoLocId2")->GetBelow<engine::Label>()->GetText(), Localized("shop__play_money"));
    TapElement(View::ShopDialogView, "buy");
    Pass(7);
    AnswerDialogs();
    // The store sells only once a day here, so this second purchase must end in a dialog and bring
    // no tickets.
    Buy();
    Pass(2);
    ASSERT_TRUE(IsOpen(View::GameDialogView));
    Picture("PlayMoney_SoldOut");
    AnswerDialogs();
    EXPECT_EQ(Tickets(), before + IN_IT);
}

// The answer is lost, so the store tells of it at the next start. Before the player has read that, they buy the same once more.
TEST_F(PurchaseTest, IsNotGivenTwiceWhenItWasBoughtAgainMeanwhile) {
    OpenPark();
    const uint64_t before = Tickets();
    Store().mood.lostAnswers = 1;
    Buy();
    Pass(1);
    Reopen();
    EXPECT_TRUE(PassUntil([] { return IsOpen(View::GameDialogView); }, 30));
    // The purchase is known again, but nothing is given before the dialog has been read.
    EXPECT_EQ(Tickets(), before);
    // Bought while that dialog is still open. The two reports must end in one roll, and closing
    // the dialog afterwards must not add another.
    Buy();
    Pass(3);
    EXPECT_EQ(Tickets(), before + IN_IT);
    AnswerDialogs();
    Pass(3);
    EXPECT_EQ(Tickets(), before + IN_IT);
    // The lost purchase is number 1 and the one made by CountSold is number 2, so the repeated
    // attempt was no sale of its own. Two sales make 80 tickets.
    EXPECT_EQ(CountSold(), 2u);
    EXPECT_EQ(Tickets(), before + 2 * IN_IT);
}

// It was given, but the store could not hear of it. Whoever buys the same again pays and gets it once more.
TEST_F(PurchaseTest, WaitsForTheParkThatHasAUseForIt) {
    OpenPark();
    Account::Instance()->playerLevel = 16;
    GoToHub();
    OpenFromHub(GameStatusEnum::WaterPark);
    // Handed in without a store, under an id that can be looked up later. In the water park it
    // must stay open, and back in the first park it is delivered.
    PurchaseDelivery::Deliver({.transactionId = "late", .packId = "Cards_Big"});
    Pass(3);
    AnswerDialogs();
    EXPECT_FALSE(PurchaseDelivery::Instance()->WasDelivered("late"));
    GoToHub();
    OpenFromHub();
    Pass(5);
    AnswerDialogs();
    Pass(3);
    EXPECT_TRUE(PurchaseDelivery::Instance()->WasDelivered("late"));
}

TEST_F(PurchaseTest, CanBeRepeatedAfterALostConfirmation) {
    AllowErrors();
    OpenPark();
    const uint64_t before = Tickets();
    auto& backend = static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()).mood;
    Buy();
    // The connection goes right after the purchase, so the tickets arrive while the confirmation
    // can't get through.
    backend.offline = true;
    Pass(3);
    backend.offline = false;
    EXPECT_EQ(Tickets(), before + IN_IT);
    AnswerDialogs();
    Buy();
    Pass(5);
    EXPECT_EQ(Tickets(), before + 2 * IN_IT);
}

// Players buy on the web shop's page and come back to the game.
TEST_F(PurchaseTest, ComeFromTheWebShopToo) {
    OpenPark();
    const uint64_t before = Tickets();
    OpenWebStore();
    WebStore::Instance()->OpenShop();
    ASSERT_FALSE(Host().openedAddresses.empty());
    BuyOnTheWeb();
    EXPECT_TRUE(PassUntil([&] { return Tickets() > before; }, 30));
    EXPECT_EQ(Tickets(), before + IN_IT);
    const auto tellsWhere = [] {
        // The recap lies on the stage of the card ceremony and not in a view. It may not be there
        // yet, so a missing one counts as no and is asked for again.
        const auto* const recap = engine::SceneWorld::Get().ActiveScene().Root("CardCeremonyParent")->GetBelow<CardCeremony>();
        return recap && recap->Host().Child("webstoreMarker")->IsActiveInScene();
    };
    EXPECT_TRUE(PassUntil(tellsWhere, 10));
    Pass(5);
    EventSystem::Dispatch<ApplicationStateEvent::ApplicationResumed>();
    Pass(15);
    EXPECT_EQ(Tickets(), before + IN_IT) << "it was used up there";
    Buy();  // the other store counts its purchases from 1 as well
    Pass(3);
    EXPECT_EQ(Tickets(), before + 2 * IN_IT);
}

// Its terms can be read before, and it is bought there too. The store tells of it at each start; without the store it stays as it was.
TEST_F(PurchaseTest, KeepsTheSubscription) {
    OpenPark();
    Account::Instance()->playerLevel = 12;
    engine::StartTask(PackPurchase::Ask(Shop::SUBSCRIPTION_VIP));
    Pass(1);
    TapElement(View::ShopDialogVIPView, "terms");
    Pass(1);
    TapElement(View::VIPMonthlySubscription, "purchaseButton");
    EXPECT_TRUE(PassUntil([] { return Account::Instance()->IsVIP(); }, 10));
    EXPECT_TRUE(PassUntil([] { return !PackPurchase::IsGoingOn(); }, 10));
    EXPECT_FALSE(IsOpen(View::ShopDialogVIPView));
    Reopen();
    Pass(3);
    EXPECT_TRUE(Account::Instance()->IsVIP());
    Account::Instance()->Set(&AccountSaveData::VIP, false);  // as on another device
    // The attempt without a connection comes first, while the subscription is missing: after a
    // successful one it could no longer show that nothing was restored.
    for (const bool isOffline : {true, false}) {
        Store().mood.offline = isOffline;
        QuelmIAPManager::Instance()->RestorePurchases();
        EXPECT_TRUE(PassUntil([] { return IsOpen(View::GameDialogView); }, 10)) << "the player reads how it went";
        EXPECT_EQ(Account::Instance()->IsVIP(), !isOffline);
        AnswerDialogs();
    }
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::VIPMonthlySubscription});
    Pass(1);
    EXPECT_FALSE(FindElement(View::VIPMonthlySubscription, "purchaseButton")->IsActiveInScene()) << "here it is only to be read";
    TapElement(View::VIPMonthlySubscription, "unsubscribeButton");
    EXPECT_EQ(Host().openedAddresses.size(), 1u) << "the store ends it";
}

}  // namespace
}  // namespace Kelvane::Orvo
