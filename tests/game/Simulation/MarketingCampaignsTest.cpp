/*
 * Checks how marketing campaigns are bought, shown and credited. The first test goes through the
 * button in the HUD: it pays, watches the sign give way to the timer, reopens the game and lets
 * the campaign run out. The second starts two campaigns directly and compares the boosted cash
 * flow with shares worked out by hand.
 */
#include "game/Simulation/MarketingCampaignsManager.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Time/TimeManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Simulation/MarketingCampaignsView.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class MarketingCampaignsTest : public EditorTest {
protected:
    static MarketingCampaignsManager& Campaigns() { return *MarketingCampaignsManager::Instance(); }
    static void ShowButton() {
        Account::Instance()->playerLevel = 12;
        MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToFullView);
    }
    void Touch(std::string_view element) { TapElement(View::MainHUDView, element); }
    static bool IsShown(std::string_view element) { return FindElement(View::MainHUDView, element)->IsActiveInScene(); }
};

TEST_F(MarketingCampaignsTest, ArePaidWithTicketsAndCountedDownOnTheirButton) {
    Open();
    ShowButton();
    Wallet& wallet = *Wallet::Instance();
    wallet.AddCurrencyOfType(CurrencyTypeEnum::Ticket, 100);
    Pass(1);
    // Read after the 100 tickets are added, so the price of 15 is the only difference expected
    // later.
    const uint64_t tickets = wallet.GetHardCurrency();

    Touch("marketingButton");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::MarketingCampaignsView));
    Picture("Marketing");
    TapElement(View::MarketingCampaignsView, "pay");
    Pass(0.5);
    EXPECT_FALSE(IsOpen(View::MarketingCampaignsView));
    EXPECT_EQ(Campaigns().CurrentMarketingState(), MarketingCampaignState::Paid);
    EXPECT_EQ(wallet.GetHardCurrency(), tickets - 15);
    EXPECT_FLOAT_EQ(Campaigns().GetCurrentPeepsBoost(true), 0.5f);
    Picture("MarketingRuns");
    EXPECT_TRUE(IsShown("campaignOn"));
    Pass(4);
    EXPECT_FALSE(IsShown("campaignOn"));
    EXPECT_TRUE(IsShown("timer"));
    Touch("marketingButton");
    EXPECT_TRUE(IsShown("campaignOn")) << "what runs is shown again, and nothing else is sold";
    EXPECT_FALSE(IsOpen(View::MarketingCampaignsView));

    Reopen();
    EXPECT_EQ(Campaigns().CurrentMarketingState(), MarketingCampaignState::Paid);
    ShowButton();
    Pass(1);
    EXPECT_TRUE(IsShown("timer"));
    // Four hours and one minute after reopening the paid campaign must be over, and its timer
    // gone.
    Host().Sleep(4 * 3600 + 60);
    Pass(2);
    EXPECT_EQ(Campaigns().CurrentMarketingState(), MarketingCampaignState::None);
    EXPECT_FALSE(IsShown("timer"));
}

// A free campaign of 30 minutes with +20% and a train of 240 with +25% start together.
TEST_F(MarketingCampaignsTest, CreditEachPartOfTheTimeWithWhatRanThen) {
    OpenPark();
    const auto now = [] { return TimeManager::Instance().GetDateTime(); };
    const engine::DateTime start = now();
    Campaigns().StartMarketingCampaign(MarketingCampaignState::Free);
    Campaigns().StartTrainStationCampaign();
    // A boost counts for the part of the time since the last credit in which it ran. At 60 since
    // 0, +20% ran for 30 of 60 minutes and +25% for all: 0.1 + 0.25 gives 1.35. At 60 since -60
    // the span is 120 minutes: 0.05 + 0.125 gives 1.175. At 600 since 60 only the train counts,
    // for 180 of 540 minutes.
    const struct {
        double now, lastCredit, factor;  // in minutes from the start
    } cases[]{{10, 0, 1.45}, {60, 0, 1.35}, {60, 45, 1.25}, {60, -60, 1.175}, {600, 0, 1.11}, {600, 60, 1 + 0.25 / 3}, {600, 300, 1}};
    for (const auto& [minutes, lastCredit, factor] : cases) {
        // Sleeps only for what is missing up to the minute asked for, as the clock runs on from
        // case to case. The cases must therefore be in rising order of now.
        Host().Sleep((start + engine::TimeSpan::FromMinutes(minutes) - now()).TotalSeconds());
        Frames();
        EXPECT_NEAR(Campaigns().GetBoostedCashFlow(start + engine::TimeSpan::FromMinutes(lastCredit), 100, 100), factor * 100, 0.5)
            << minutes << ", " << lastCredit;
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
