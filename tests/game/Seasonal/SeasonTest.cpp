// The seasons as a player meets them.
#include "engine/render/Material.h"
#include "engine/scene/SceneWorld.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/DynamicPopups/DynamicPopupView.h"
#include "game/Gfx/DayNightCycleController.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldGround.h"
#include "game/Player/Wallet.h"
#include "game/Seasonal/EventCalendarView.h"
#include "game/Seasonal/SeasonalEventInfoView.h"
#include "game/Seasonal/SeasonalEventMilestoneTracker.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Seasonal/SeasonalScenery.h"
#include "tests/game/Engagement/VisitTest.h"

namespace Kelvane::Orvo {
namespace {

class SeasonTest : public VisitTest {
protected:
    static constexpr int32_t LEVEL = 8;
    static SeasonalManager& Seasons() { return *SeasonalManager::Instance(); }
    bool IsDressedFor(const char* season) {  // its scene comes in the background
        return PassUntil([=] { return engine::SceneWorld::Get().Find(std::string("Park_") + season) != nullptr; }, 30);
    }
    static bool IsOpen(int32_t view) { return ViewManager::Instance().IsActiveView(view); }
    static void DoMissions(int32_t count) {
        for (int32_t i = 0; i < count; ++i) Account::Instance()->RegisterCompletedMission();
        EventSystem::Dispatch(Event(GameplayEvent::MissionCompleted));
    }
};

TEST_F(SeasonTest, BeginsAndEndsWhileTheGameRuns) {
    OpenAt({2026, 6, 25, 23, 50}, LEVEL);
    ReadAll();
    EXPECT_EQ(Seasons().CurrentSeason(), FilterEnum::None);
    EXPECT_TRUE(IsDressedFor("None"));
    SleepUntil({2026, 6, 26, 0, 0, 5});
    EXPECT_EQ(Seasons().CurrentSeason(), FilterEnum::Summer);
    EXPECT_TRUE(IsDressedFor("Summer"));
    Pass(0.1);
    EXPECT_NE(World::Instance()->GetGround().MaterialOf(GroundKind::Lawn)->color.b, 1);
    DoMissions(20);
    const SeasonalEventMilestoneTracker& way = *Seasons().EventMilestoneTracker();
    EXPECT_EQ(way.GetHighestMilestoneNumberCompleted(), 4);

    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();
    SleepUntil({2026, 7, 19, 0, 0, 5});
    EXPECT_EQ(Seasons().CurrentSeason(), FilterEnum::None);
    EXPECT_TRUE(IsDressedFor("None"));
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 5) << "the fourth milestone comes by itself";
    EXPECT_TRUE(IsOpen(View::DynamicPopupView));
    Picture("Season_Ended");
    ComeBackAt({2026, 7, 20});
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 5) << "and only once";
}

TEST_F(SeasonTest, EndsWhileTheGameIsClosed) {
    OpenAt({2026, 7, 1}, LEVEL);
    DoMissions(20);
    ASSERT_TRUE(Seasons().EventMilestoneTracker()->Claim(2, RewardTrack::Free));
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency(), hearts = Wallet::Instance()->GetHeartCurrency();
    ComeBackAt({2026, 7, 3});
    EXPECT_EQ(Seasons().GetCompletedMissionsCount(), 20);
    EXPECT_TRUE(Seasons().EventMilestoneTracker()->IsClaimed(2, RewardTrack::Free));
    ComeBackAt({2026, 8, 20});  // the next season is on by now
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 5);
    EXPECT_EQ(Wallet::Instance()->GetHeartCurrency(), hearts);
    EXPECT_EQ(Seasons().CurrentSeason(), FilterEnum::SciFi);
    EXPECT_EQ(Seasons().GetCompletedMissionsCount(), 0);
    EXPECT_FALSE(Seasons().EventMilestoneTracker()->IsClaimed(2, RewardTrack::Free));
}

TEST_F(SeasonTest, ShowsItsWayAndPays) {
    OpenAt({2026, 7, 1}, LEVEL);
    DoMissions(8);
    ReadAll("Season0_News");
    TapElement(View::MainHUDView, "seasonInfoShortcutButton");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::SeasonalEventView));
    Picture("Season1_Screen");
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    TapElement(View::SeasonalEventView, "freeButton");
    EXPECT_GT(Wallet::Instance()->GetSoftCurrency(), coins);
    TapElement(View::SeasonalEventView, "infoButton");
    Pass(1);
    Picture("Season2_Help");
    TapElement(View::SeasonalEventView, "closeButton");
    Pass(2);
    EventCalendarView::Open();
    Pass(1);
    Picture("Calendar1");
    TapElement(View::EventCalendarView, "nextMonthButton");
    Pass(1);
    Picture("Calendar2_Next");
}

TEST_F(SeasonTest, DressesTheParkByDayAndNight) {
    if (!MakesPictures()) GTEST_SKIP() << "only for its pictures";
    OpenAt({2026, 6, 1, 12}, LEVEL);
    auto* const sky = engine::SceneWorld::Get().FindAll<DayNightCycleController>().front();
    for (const FilterEnum season : {FilterEnum::None, FilterEnum::Summer, FilterEnum::SciFi, FilterEnum::Hlwn, FilterEnum::Adventure, FilterEnum::Xmas,
                                    FilterEnum::CNY, FilterEnum::Vltine, FilterEnum::Easter, FilterEnum::Western}) {
        if (season != FilterEnum::None) Seasons().SetCurrentSeason(season);
        Pass(3);
        LookAt({32, 4});
        ReadAll();
        for (const DayNightState state : {DayNightState::Day, DayNightState::Night}) {
            sky->SetDayState(state);
            Pass(0.5);
            Picture("Park_" + engine::ToText(season) + (state == DayNightState::Day ? "_Day" : "_Night"));
        }
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
