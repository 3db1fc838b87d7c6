// The seasons as a player meets them.
#include <cstdlib>
#include <map>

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
#include "game/Seasonal/EventCalendar.h"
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

// A visit a day, from one summer to the next: YEAR=1. Each season begins, dresses the park, pays and ends, and the calendar tells the truth.
TEST_F(SeasonTest, MakeAYear) {
    if (!std::getenv("YEAR")) GTEST_SKIP() << "takes minutes";
    secondsAFrame = 1.0 / 10;
    OpenAt({2026, 6, 1, 12}, LEVEL);
    std::map<std::string, int32_t> days;  // by run
    int32_t messages = 0, mostMessages = 0;
    for (int32_t day = 1; day <= 365; ++day) {
        const engine::DateTime time = engine::DateTime(2026, 6, 1, 12) + engine::TimeSpan::FromDays(day);
        ComeBackAt(time);
        const SeasonRun& run = Seasons().Current();
        const FilterEnum shown = EventCalendar::GetMonth(time.Year(), time.Month(), time)[static_cast<size_t>(time.Day()) - 1].season;
        EXPECT_EQ(run.season, shown) << engine::ToText(time);
        const auto read = static_cast<int32_t>(ReadAll().size());
        messages += read;
        mostMessages = std::max(mostMessages, read);
        if (run) {
            EXPECT_TRUE(IsDressedFor(engine::ToText(run.season).c_str())) << engine::ToText(time);
            ++days[run.eventID];
            DoMissions(3);
            for (const int32_t number : Seasons().EventMilestoneTracker()->GetUnclaimed(RewardTrack::Free))
                EXPECT_TRUE(number == 10 || Seasons().EventMilestoneTracker()->Claim(number, RewardTrack::Free));
            EXPECT_EQ(Seasons().GetCompletedMissionsCount(), 3 * days[run.eventID]) << run.eventID;
        }
        Pass(0.5);
    }
    for (const auto& [run, count] : days) std::printf("%s: %d days\n", run.c_str(), count);
    std::printf("%d messages in 365 visits, at most %d in one\n", messages, mostMessages);
    EXPECT_EQ(days.size(), 9u);
    EXPECT_LE(mostMessages, 4);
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
