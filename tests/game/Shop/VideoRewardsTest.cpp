// Whoever has watched a video gets what it was promised for, wherever they are by then.
#include "game/Shop/VideoRewards.h"

#include <functional>

#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Experts/ParkExpertsView.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/DailyLogin/DailyLoginInfoView.h"
#include "game/DailyLogin/DailyLoginManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Landmarks/BillboardIconMarker.h"
#include "game/Park/Landmarks/FireworksShow.h"
#include "game/Park/Landmarks/LandmarksIconMarkerManager.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/Office.h"
#include "game/Park/Landmarks/OfficeIconMarker.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Seasonal/SeasonalEventInfoView.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/DoubleRewardAdView.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/Simulation/MarketingCampaignsView.h"
#include "tests/game/Engagement/VisitTest.h"
#include "tests/game/Park/DiskPhotograph.h"
#include "tests/game/Shop/FreePackTest.h"
#include "tests/game/Shop/HeldVideos.h"

namespace Kelvane::Orvo {
namespace {

// Checks that a video's reward survives a change of place between the request and the end of the
// video. HeldVideos takes the place of the ads and lets the test decide when a video begins and
// when it has been seen. A test opens the game in summer, asks for a reward in a park, lets
// WatchOnMap show the video on the map, and then enters a park to look for what was promised. The
// videos pointer is set while the services are being prepared, so the game has to be opened before
// any of the helpers is used.
class VideoRewardsTest : public FreePackTest<VisitTest> {
protected:
    static constexpr int32_t LEVEL = 30;

    void PrepareServices() override { videos = &HeldVideos::Install(); }
    // On the second day in a row, whose gift is a pack.
    void OpenInSummer() {
        OpenAt({2026, 6, 30}, LEVEL);
        // Claimed on 30 June, so that 1 July continues the row.
        DailyLoginManager::Instance()->Claim(0);
        ReadAll();
        ComeBackAt({2026, 7, 1});
        ReadAll();
    }
    void Show(int32_t view) {
        ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = view});
        Pass(1);
    }
    // Counts one more for each card owned, so that a new card with an amount of 0 is noticed too:
    // amounts of 3 and 0 give 5, not 3. It returns a double to fit the same column as Money.
    static double Cards() {
        double count = 0;
        for (const auto& card : CardInventory::Instance()->Cards()) count += card->amount + 1;
        return count;
    }
    static double Money(CurrencyTypeEnum currency) { return static_cast<double>(Wallet::Instance()->GetCurrencyOfType(currency)); }
    template <class Marker>
    static Marker& MarkerOf(LandmarkMarkerEnum landmark) {
        // Brings the icons up to date first, so that the marker asked for reflects the present
        // state. The cast throws if the landmark has another type of marker.
        LandmarksIconMarkerManager::Instance()->UpdateAllLandmarkIcons();
        return dynamic_cast<Marker&>(*LandmarksIconMarkerManager::Instance()->GetLandmarkIconMarker(landmark));
    }
    void AskForSecondPack() {
        OpenUpToVideo();
        TapVideoButton();
    }
    // The offer to double the gift comes only after the gift was opened and its view closed, hence
    // this order. A failed ASSERT leaves only this helper, and the test itself goes on.
    void AskForGiftAgain() {
        Show(View::DailyLoginInfoView);
        TapElement(View::DailyLoginInfoView, "openButton");
        ASSERT_TRUE(PassUntil([] { return IsOpen(View::CeremonyView); }, 10));
        PassCelebrations();
        TapElement(View::DailyLoginInfoView, "closeButton");
        ASSERT_TRUE(PassUntil([] { return IsOpen(View::DoubleRewardAdView); }, 20));
        TapElement(View::DoubleRewardAdView, "watchAdButton");
    }
    // It begins so late that the player has gone to the map.
    void WatchOnMap() {
        ASSERT_TRUE(PassUntil([this] { return videos->IsAskedFor(); }, 5));
        Pass(11);
        // The park is left after the request and before the video begins, so both its beginning
        // and its end fall on the map, where the park that asked is no longer open.
        GoToHub();
        videos->Begin();
        Pass(1);
        Picture("Video");
        videos->EndSeen();
        Pass(1);
    }

    // Points to what Install returned and is not deleted here.
    HeldVideos* videos = nullptr;
};

TEST_F(VideoRewardsTest, ArriveForWhoHasGoneToTheMap) {
    using enum CurrencyTypeEnum;
    OpenInSummer();
    const struct {
        const char* name;
        std::function<void()> ask;
        // A number for all features, so that cards, money and states share one comparison. A state
        // such as a running campaign counts as 0 before and 1 after.
        std::function<double()> count;
    } features[]{
        {"the season's pack",
         [this] {
             Show(View::SeasonalEventView);
             TapElement(View::SeasonalEventView, "claimButton");
         },
         &Cards},
        {"the gift of the day, again", [this] { AskForGiftAgain(); }, &Cards},
        {"a second free pack", [this] { AskForSecondPack(); }, &Cards},
        {"a free campaign",
         [this] {
             Show(View::MarketingCampaignsView);
             ViewManager::Instance().GetActiveView<MarketingCampaignsView>(View::MarketingCampaignsView)->UI_FreeCampaign();
         },
         [] { return MarketingCampaignsManager::Instance()->CurrentMarketingState() == MarketingCampaignState::Free; }},
        {"the office's round", [] { MarkerOf<OfficeIconMarker>(LandmarkMarkerEnum::Office).UI_OnAdCollectAll(); },
         [] { return LandmarksManager::Instance()->GetOffice().IsOfficeAdCoolingDown(); }},
        {"the billboard's tickets", [] { MarkerOf<BillboardIconMarker>(LandmarkMarkerEnum::Billboard).UI_OnWatchVideo(); },
         [] { return Money(Ticket); }},
        {"hearts for fireworks", [] { LandmarksManager::Instance()->GetFireworksShow().StartFireworksShow(); },
         [] { return Money(Heart); }},
        {"an expert",
         [this] {
             ParkExpertsView::Open({});
             Pass(2);
             TapElement(View::ParkExpertsView, "freeCardButton");
         },
         &Cards},
    };
    for (const auto& [name, ask, count] : features) {
        SCOPED_TRACE(name);
        ask();
        // Read after asking and before the video. Asking for the gift of the day opens the first
        // gift too, and its cards must not pass for the reward.
        const double before = count();
        WatchOnMap();
        OpenFromHub();
        // Waits up to ten seconds and stops as soon as something has arrived. Celebrations are
        // passed in each turn, since an open one could hold the reward back.
        for (int seconds = 0; seconds < 10 && count() <= before; ++seconds) {
            PassCelebrations();
            Pass(1);
        }
        EXPECT_GT(count(), before);
        PassCelebrations();
        // The features share one game, so whatever is still open is cleared before the next one
        // asks.
        ReadAll();
    }
}

// Its own screen has gone by then.
TEST_F(VideoRewardsTest, ShowTheSecondPrizeOfAMiniGameThatIsOver) {
    OpenInSummer();
    // Asked for directly, without playing. The request carries the name of the game and the number
    // of the prize, and the ceremony has to come from these.
    engine::StartTask(VideoRewards::Watch({.reward = "MiniGame", .what = "Hammer", .number = 2}));
    WatchOnMap();
    ParkHubManager::Instance()->LoadPark(GameStatusEnum::MainPark);
    EXPECT_TRUE(PassUntil([] { return IsOpen(View::CeremonyView); }, 60));
    Pass(1);
    Picture("SecondPrize");
}

// Cards of another park would end with it.
TEST_F(VideoRewardsTest, WaitForTheirPark) {
    OpenInSummer();
    AskForSecondPack();
    const double before = Cards();
    WatchOnMap();
    // The first park entered after the video is not the one that asked. The count is compared only
    // after returning to the main park.
    ScenarioManager::Instance()->StartScenario(ScenarioType::ScenarioSmallBuildings);
    OpenFromHub(GameStatusEnum::Scenario);
    Pass(3);
    ReadAll();
    GoToHub();
    OpenFromHub();
    ReadAll();
    EXPECT_GT(Cards(), before);
}

// Paid for on the map, and killed there. An adventure that has ended meanwhile leaves it to the main park.
TEST_F(VideoRewardsTest, AreOnTheDiskOnceTheVideoWasSeen) {
    OpenInSummer();
    GoToHub();
    ScenarioManager::Instance()->StartScenario(ScenarioType::ScenarioSmallBuildings);
    OpenFromHub(GameStatusEnum::Scenario);
    LetNewsPass();
    Show(View::MarketingCampaignsView);
    ViewManager::Instance().GetActiveView<MarketingCampaignsView>(View::MarketingCampaignsView)->UI_FreeCampaign();
    WatchOnMap();
    // Cancelled on the map, after the video was seen, so the park that asked for the campaign
    // cannot be entered again.
    ScenarioManager::Instance()->CancelScenario();
    Pass(3);
    // Taken before End and put back after it, so whatever End writes is undone. The game then
    // opens as if it had been killed on the map.
    const DiskPhotograph photograph(Host());
    End();
    photograph.PutBack();
    Open();
    const auto runs = [] { return MarketingCampaignsManager::Instance()->CurrentMarketingState() == MarketingCampaignState::Free; };
    // The game may open on the map or in a park; only from the map is there a park to enter.
    if (IsInHub()) OpenFromHub();
    ReadAll();
    EXPECT_TRUE(runs());
    // The campaign is stopped and the game opened again. A reward still waiting on the disk would
    // start it a second time.
    MarketingCampaignsManager::Instance()->StopCurrentMarketingCampaign();
    Reopen();
    ReadAll();
    EXPECT_FALSE(runs()) << "once";
}

}  // namespace
}  // namespace Kelvane::Orvo
