// A gift for each day on which the player comes back.
#include "engine/core/TimeZone.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/DailyLogin/DailyLoginInfoView.h"
#include "game/DailyLogin/DailyLoginManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Wallet.h"
#include "tests/game/Engagement/VisitTest.h"

namespace Kelvane::Orvo {
namespace {

// Two numbers set the clock for these tests. hoursLater, which ComeBack raises before it opens the
// game again, adds up over the visits; hoursAhead is the time zone and must be set before Open,
// since PrepareServices hands it to the engine.
class DailyLoginTest : public VisitTest {
protected:
    // In seconds, as Host().Sleep takes it, whereas hoursLater counts hours.
    static constexpr double DAY = 24 * 3600;
    static DailyLoginManager& Gifts() { return *DailyLoginManager::Instance(); }
    void ComeBack(double days) {
        // A running total: two calls with 1 make 24 and then 48 hours, which are the second and
        // the third day of a row.
        hoursLater += days * 24;
        Reopen();
    }
    // Counts the days on which the player was there, not those that went by: a return after a long
    // absence adds one.
    static int32_t DaysPlayed() { return Account::Instance()->GetRecord().loggedInDaysCount; }
    void PrepareServices() override { engine::TimeZone::SetLocal(engine::TimeZone(engine::TimeSpan::FromHours(hoursAhead))); }

    double hoursAhead = 0;  // of universal time, where the player lives
};

TEST_F(DailyLoginTest, UnlocksAGiftForEachDayInARow) {
    Open();
    EXPECT_EQ(Gifts().GetClaimableRewardsCount(), 1);
    ASSERT_TRUE(Gifts().Claim(0));
    // Refused because it is taken already; the next one is refused because its day has not come.
    EXPECT_FALSE(Gifts().Claim(0));
    EXPECT_FALSE(Gifts().Claim(1));
    Host().Sleep(DAY);  // the game stays open over midnight
    Pass(1);
    EXPECT_EQ(Gifts().GetClaimableRewardsCount(), 1);
    EXPECT_EQ(DaysPlayed(), 2);
    // The second gift was left lying, and this visit falls on the third day. So two can be
    // claimed, the second and the third, while the first stays claimed.
    ComeBack(2);
    EXPECT_EQ(DaysPlayed(), 3);
    EXPECT_EQ(Gifts().GetClaimableRewardsCount(), 2);
    EXPECT_EQ(Gifts().StateOf(0), DailyLoginManager::State::Claimed);
    // A gift unlocks each day even if none is claimed in between: three so far and four more make
    // seven.
    for (int day = 4; day <= 7; ++day) {
        Host().Sleep(DAY);
        Pass(1);
    }
    EXPECT_EQ(Gifts().GetUnlockedRewardsCount(), 7);
    Host().Sleep(DAY);  // the week begins anew
    Pass(1);
    EXPECT_EQ(Gifts().GetUnlockedRewardsCount(), 1);
    EXPECT_EQ(Gifts().GetClaimableRewardsCount(), 1);
    ComeBack(9);  // and so it does for who stays away
    // The eighth day had one gift unlocked, so another day in a row would have made two. One shows
    // that the absence broke the row.
    EXPECT_EQ(Gifts().GetUnlockedRewardsCount(), 1);
    // Eight days with the game open and this return make nine; the days away are not counted.
    EXPECT_EQ(DaysPlayed(), 9);
}

// With the game open all the time.
TEST_F(DailyLoginTest, BeginsADayWhenItBeginsWhereThePlayerLives) {
    // One place behind universal time and one ahead of it. Their midnights fall at 8:00 and at
    // 15:00 universal time, so a day counted by universal time would fail in both.
    for (const double place : {-8, 9}) {
        SCOPED_TRACE(place);
        hoursAhead = place;
        Open();
        const auto ahead = engine::TimeSpan::FromHours(place), hour = engine::TimeSpan::FromHours(1);
        // Adding the offset gives local time, Date() cuts it to the last local midnight, a day
        // more is the next one, and taking the offset off leads back to universal time. Nine hours
        // ahead, 10:00 is 19:00 there, and the next midnight comes at 15:00 universal time.
        const engine::DateTime midnight = (Now() + ahead).Date() + engine::TimeSpan::FromDays(1) - ahead;
        struct {
            engine::DateTime time;
            // An hour before midnight it is still the first day. The last moment, 23 hours after
            // it, lies beyond a universal midnight too, and the count must still be 2.
            int32_t days;
        } const moments[]{{midnight - hour, 1}, {midnight + hour, 2}, {midnight + engine::TimeSpan::FromHours(23), 2}};
        for (const auto& moment : moments) {
            SleepUntil(moment.time);
            EXPECT_EQ(DaysPlayed(), moment.days) << engine::ToText(moment.time);
            EXPECT_EQ(Gifts().GetUnlockedRewardsCount(), moment.days) << engine::ToText(moment.time);
        }
        // The next place expects to start with one day played again, so nothing may remain of this
        // player.
        Forget();
    }
}

TEST_F(DailyLoginTest, CallsFromTheMapWhenADayBeginsThere) {
    Open();
    Account::Instance()->playerLevel = 3;
    // Today's gift has to be taken first, since a gift that waits would call from the map already.
    ASSERT_TRUE(Gifts().Claim(0));
    GoToHub();
    Pass(3);
    const engine::SceneObject* const banner = FindElement(View::ParkHubView, "dailyLoginBanner");
    EXPECT_FALSE(banner->IsActiveInScene());
    Host().Sleep(DAY);
    Pass(1);
    EXPECT_TRUE(banner->IsActiveInScene());
}

TEST_F(DailyLoginTest, ShowsTheGiftsToWhoComesForThemFromTheMap) {
    Open();
    Account::Instance()->playerLevel = 3;
    // With the news used up beforehand, the view that opens in the park at the end can be put down
    // to the touch on the banner.
    Gifts().TakeGiftNews();  // seen before, but not taken
    GoToHub();
    Pass(3);
    TapElement(View::ParkHubView, "dailyLoginBanner");
    ASSERT_TRUE(PassUntilInPark());
    EXPECT_TRUE(PassUntil([] { return IsOpen(View::DailyLoginInfoView); }, 20));
}

TEST_F(DailyLoginTest, IsTakenByTouches) {
    Open();
    Account::Instance()->playerLevel = 3;
    // The level was set directly on the account. It has to be saved, because ComeBack opens the
    // game anew.
    Account::Instance()->SaveAccount();
    ComeBack(1);
    // Whatever news has come up is read away first, so that it does not lie over the button in the
    // park.
    ReadAll();
    Picture("DailyGift1_Button");
    TapElement(View::MainHUDView, "dailyLoginButton");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::DailyLoginInfoView));
    Picture("DailyGift2_Open");
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    TapElement(View::DailyLoginInfoView, "freeButton");
    // Checked before any time passes: the coins are in the wallet at the touch, not only once the
    // celebration is over.
    EXPECT_GT(Wallet::Instance()->GetSoftCurrency(), coins);
    Pass(2);
    Picture("DailyGift3_Taken");
    Pass(10);
    Picture("DailyGift4_Later");
}

// After several days' gifts the player is asked once whether they want more, and not on the map.
TEST_F(DailyLoginTest, OffersTheLastOneAgainForAVideo) {
    Open();
    Account::Instance()->playerLevel = 8;
    Account::Instance()->SaveAccount();
    // The first day and two returns leave three gifts unclaimed, one for each round of the loop
    // below.
    ComeBack(1);
    ComeBack(1);
    ReadAll();
    DailyLoginInfoView::Open();
    Pass(1);
    for (int gift = 0; gift < 3; ++gift) {
        TapElement(View::DailyLoginInfoView, "openButton");
        Pass(1);
        // The celebration of one gift has to be over before the next touch on the button.
        PassCelebrations();
    }
    EXPECT_EQ(Gifts().GetClaimableRewardsCount(), 0);
    // The news was already read before the gifts were opened, so this list holds what came after
    // that. The question must be in it exactly once for three gifts.
    const std::vector<std::string> seen = ReadAll();
    const auto isQuestion = [](const std::string& view) { return view.ends_with("DoubleRewardAdView"); };
    EXPECT_EQ(std::ranges::count_if(seen, isQuestion), 1) << testing::PrintToString(seen);
}

TEST_F(DailyLoginTest, TellsWhatIsInIt) {
    Open();
    DailyLoginInfoView::Open();
    Pass(1);
    const auto says = [](std::string_view element, const std::string& text) {
        // Looks at the first label below the element; an element without one says nothing and
        // gives false.
        const auto* const found = FindElement(View::DailyLoginInfoView, element)->GetBelow<engine::Label>();
        return found && found->GetText() == text;
    };
    EXPECT_TRUE(says("hello", Localized("daily_login__hint")));
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    TapElement(View::DailyLoginInfoView, "freeButton");
    // The amount is taken from the wallet's change, so the test holds whatever the size of the
    // gift.
    const uint64_t got = Wallet::Instance()->GetSoftCurrency() - coins;
    EXPECT_TRUE(says("freeAmount", Localization::Instance()->StringFormatGameCurrency(got)));
    EXPECT_TRUE(says("hello", Localized("feature__DailyLogin__desc"))) << "the next one comes tomorrow";
}

TEST_F(DailyLoginTest, ExplainsItselfOneThingAtATime) {
    Open();
    DailyLoginInfoView::Open();
    Pass(1);
    // A help text is a label below its own button, so finding a shown label there means that this
    // help is open.
    const auto explains = [](std::string_view button) {
        return FindElement(View::DailyLoginInfoView, button)->GetBelow<engine::Label>() != nullptr;  // only what is shown
    };
    EXPECT_FALSE(explains("giftInfoButton") || explains("cardInfoButton"));
    TapElement(View::DailyLoginInfoView, "giftInfoButton");
    Pass(0.5);
    Picture("DailyGift5_Help");
    EXPECT_TRUE(explains("giftInfoButton"));
    // Opening one help closes the other, and a second touch on the same button closes its own.
    TapElement(View::DailyLoginInfoView, "cardInfoButton");
    Pass(0.5);
    Picture("DailyGift6_Cards");
    EXPECT_TRUE(explains("cardInfoButton"));
    EXPECT_FALSE(explains("giftInfoButton"));
    TapElement(View::DailyLoginInfoView, "cardInfoButton");
    Pass(0.5);
    EXPECT_FALSE(explains("cardInfoButton"));
}

}  // namespace
}  // namespace Kelvane::Orvo
