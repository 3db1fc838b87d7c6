// What the park's screen gives away: a pack every few hours, and fame for a video in the water park.
#include "game/Shop/DailyReward.h"

#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ViewManager.h"
#include "services/Notifications/LocalNotifications.h"
#include "tests/game/ParkEditor/EditorTest.h"
#include "tests/game/Shop/FreePackTest.h"

namespace Kelvane::Orvo {
namespace {

class DailyRewardTest : public FreePackTest<EditorTest> {
protected:
    static void ShowButtonsOf(int32_t level) {
        // The level is written straight into the account, so the HUD is closed and opened again to
        // be built for it.
        Account::Instance()->playerLevel = level;
        ViewManager::Instance().RemoveView(View::MainHUDView);
        MainHUDView::OpenMainHUDView();
    }
    static int32_t CountCards() {
        int32_t count = 0;
        // Each entry counts for one more than its amount, so that a card with an amount of 0 still
        // counts: entries with amounts 0 and 2 make 1 + 3 = 4.
        for (const auto& card : CardInventory::Instance()->Cards()) count += card->amount + 1;
        return count;
    }
    static bool IsRefused() { return IsOpen(View::GameWarningMessageView); }
};

TEST_F(DailyRewardTest, ComesAgainAfterFourHours) {
    OpenPark();
    ShowButtonsOf(4);
    Pass(1);
    TapElement(View::MainHUDView, "dailyRewardButton");
    EXPECT_TRUE(IsRefused()) << "the first pack has just been there";
    WaitForFreePack();
    // The first round finds the pack due and opens it. The second comes seconds later, so the time
    // left is above zero again and the same tap must start no ceremony.
    for (int i = 0; i < 2; ++i) {
        const bool isThere = i == 0;
        EXPECT_EQ(DailyReward::GetNextRewardTimeSpan() <= engine::TimeSpan(), isThere);
        TapElement(View::MainHUDView, "dailyRewardButton");
        Pass(1);
        EXPECT_EQ(CardCeremonies::Instance().IsBusy(), isThere);
        // The ceremony has to be over before the next round, or IsBusy would still tell of the
        // first pack.
        PassCelebrations();
        Pass(1);
    }
    Host().Minimise();
    PlayScript();
    const auto& notes = dynamic_cast<services::EmbeddedNotifications&>(services::LocalNotifications::Instance()).sent;
    const auto note = std::ranges::find(notes, Localized("pushnotes__pack"), &services::LocalNotifications::Notification::text);
    ASSERT_NE(note, notes.end()) << "the device reminds of the next one";
    // The pause counts from the opening, a few seconds ago, so the reminder is a little less than
    // 4 hours away; 0.1 allows six minutes.
    EXPECT_NEAR((note->time - Host().UtcNow()).TotalHours(), 4, 0.1);
}

TEST_F(DailyRewardTest, IsLargerForSubscribers) {
    OpenPark();
    ShowButtonsOf(4);
    int32_t gained[2]{};
    for (const bool isVIP : {false, true}) {
        Account::Instance()->Set(&AccountSaveData::VIP, isVIP);
        // Each round waits anew, because the pack opened before it has started the pause again.
        WaitForFreePack();
        const int32_t before = CountCards();
        TapElement(View::MainHUDView, "dailyRewardButton");
        Pass(1);
        // The flag is the index: 0 holds the gain without the subscription, 1 the gain with it.
        gained[isVIP] = CountCards() - before;
        PassCelebrations();
        Pass(1);
    }
    EXPECT_GT(gained[1], gained[0]);
}

TEST_F(DailyRewardTest, BringsASecondPackForAVideo) {
    Open();
    ShowButtonsOf(12);
    OpenUpToVideo();
    Picture("ExtraPack");
    // Counted after the first pack was opened, so that only the cards of the second one can raise
    // the number.
    const int32_t before = CountCards();
    TapVideoButton();
    Pass(6);
    EXPECT_GT(CountCards(), before);
    EXPECT_TRUE(CardCeremonies::Instance().IsBusy()) << "the player sees them";
}

TEST_F(DailyRewardTest, PaysFameForAVideoInTheWaterPark) {
    OpenPark();
    GoToHub();
    OpenFromHub(GameStatusEnum::WaterPark);
    ShowButtonsOf(12);
    Pass(2);
    const uint64_t fame = Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Fame);
    TapElement(View::MainHUDView, "waterParkAdButton");
    Pass(8);
    const uint64_t paid = Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Fame);
    EXPECT_GT(paid, fame);
    TapElement(View::MainHUDView, "waterParkAdButton");
    EXPECT_TRUE(IsRefused());
    // As long as the paid video was given, so that a second payment would have had time to arrive.
    Pass(8);
    EXPECT_EQ(Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Fame), paid);
}

}  // namespace
}  // namespace Kelvane::Orvo
