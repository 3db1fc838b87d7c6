// Whether the scenarios can be won. SCENARIOS_PLAYED=1 lets a careful player go through all of them, day by day, and tells when each goal
// was reached; it takes many minutes. FIRST_COINS is what the player brings along.
#include <cstdio>
#include <cstdlib>

#include "engine/core/Format.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioData.h"
#include "game/Scenario/ScenarioManager.h"
#include "tests/game/AI/BusyParkTest.h"
#include "tests/game/Scenario/ScenarioPlayer.h"

namespace Kelvane::Orvo {
namespace {

// Runs once for each scenario number, which Begin casts to the ScenarioType to start. Run()
// follows the current scenario without a check and is valid only after Begin.
class ScenarioPlayTest : public BusyParkTest, public testing::WithParamInterface<int32_t> {
protected:
    static Scenario& Run() { return *ScenarioManager::Instance()->currentScenario; }
    void Begin() {
        secondsAFrame = 0.2;
        OpenPark();
        Account::Instance()->playerLevel = 14;
        PlayerBasicInfo::Instance()->MainParkValue = 500'000;  // who comes here has a park of his own
        const char* const coins = getenv("FIRST_COINS");
        // Without FIRST_COINS it is 100,000; a text that doesn't begin with a number gives 0. The
        // coins are added to what the wallet holds already.
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, static_cast<uint64_t>(coins ? atoi(coins) : 100'000));
        GoToHub();
        ScenarioManager::Instance()->StartScenario(static_cast<ScenarioType>(GetParam()));
        OpenFromHub(GameStatusEnum::Scenario);
        Spawner().ActivatePeeps(false);
    }
    void Away(double hours) {
        constexpr double MINUTES = 5;  // no park is left alone for longer without a look at its clocks
        // Only whole steps are slept, so the time is rounded up: 7.8 hours are 468 minutes, which
        // takes 94 steps or 470 minutes.
        for (double minute = 0; minute < hours * 60; minute += MINUTES) {
            Host().Sleep(MINUTES * 60);
            Frames(1);
        }
    }
};

TEST_P(ScenarioPlayTest, CanBeWonByACarefulPlayer) {
    if (!getenv("SCENARIOS_PLAYED")) GTEST_SKIP() << "SCENARIOS_PLAYED=1 plays it";
    constexpr int VISITS_A_DAY = 3, MINUTES_A_VISIT = 12;
    Begin();
    const std::string name(engine::NameOf(Run().id));
    ScenarioPlayer player;
    int32_t won = 0;
    std::string story = name + ":";
    // There is no limit of days here. The loop ends with the third goal or when the scenario
    // itself leaves InProgress.
    while (Run().status == ScenarioStatus::InProgress && won < 3) {
        for (int minute = 0; minute < MINUTES_A_VISIT && won < 3 && Run().status == ScenarioStatus::InProgress; ++minute) {
            player.Look();
            // With 0.2 seconds a frame, 20 and 8 frames make 5.6 seconds; with the 55 slept, one
            // round is about a minute of the game.
            Frames(20);
            Host().Sleep(55);
            Frames(8);
            // Only a rise is told, with the new count: two goals won in the same round give one
            // entry, for goal 2.
            if (const int32_t now = Run().CountWonGoals(); now > won) {
                won = now;
                story += engine::Format(" goal {0} on day {1};", won, *Run().DaysSinceStart());
                std::printf("%s\n", story.c_str());
                std::fflush(stdout);
            }
        }
        if (getenv("TELL")) {
            std::string goals;
            for (const ScenarioGoal& goal : Run().goals)
                for (const GoalCriteria& criterion : goal.listOfGoalCriteria)
                    goals += engine::Format(" {0}/{1}", criterion.goalProgress, criterion.goal);
            std::printf("%s day %.1f:%s %s\n", name.c_str(), *Run().DaysSinceStart(), goals.c_str(), player.Describe().c_str());
            std::fflush(stdout);
        }
        // Three visits a day leave 8 hours from one to the next, and 12 minutes of them were the
        // visit: 7.8 hours remain.
        Away(24.0 / VISITS_A_DAY - MINUTES_A_VISIT / 60.0);
    }
    EXPECT_EQ(won, 3) << name;
    std::printf("%s won %d of %d days\n", story.c_str(), won, Run().data->duration);
}

// The end of the range is left out, so this plays 0 to 15; a further scenario needs a higher end.
// GoogleTest demands that the names are unique.
INSTANTIATE_TEST_SUITE_P(All, ScenarioPlayTest, testing::Range(0, 16),
                         [](const auto& info) { return std::string(engine::NameOf(static_cast<ScenarioType>(info.param))); });

}  // namespace
}  // namespace Kelvane::Orvo
