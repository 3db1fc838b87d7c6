// The game is started, left and loaded again on any day, with answers in any order, by a new player and by one with a grown park. No error
// line comes, and each time the player can go on. `./test` plays a few dozen starts; STARTS=2000 plays so many.
#include <array>
#include <cstdio>

#include "game/Core/Start/SystemManager.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/ScenarioManager.h"
#include "tests/game/Park/DiskPhotograph.h"
#include "tests/game/Park/RandomPlayerTest.h"

namespace Kelvane::Orvo {
namespace {

constexpr int STARTS_A_PARK = 4;

class RandomStartsTest : public RandomPlayerTest, public testing::WithParamInterface<int> {
protected:
    static constexpr double LONG = 660;  // seconds of absence after which the game is loaded again
    const bool draws = Random(4) == 0;   // which takes most of the time

    // It may end, or sleep, at any moment of the start.
    void Begin() {
        lateness = std::array{2, 12, 60}[Random(3)];
        secondsAFrame = std::array{1. / 60, 1. / 30, 0.1, 0.25}[Random(4)];
        hoursLater = (EndOfLastRun() - firstStart).TotalHours() + (Random(2) ? 0 : static_cast<double>(Random(24 * 90)));
        const bool isInterrupted = Random(3) == 0;
        StartGame(draws);
        Tell("starts on " + engine::ToText(Host().UtcNow()));
        if (isInterrupted)
            for (size_t frames = Random(400); frames > 0 && !IsSomewhere(); --frames) Frames();
        if (isInterrupted && Random(2)) {
            Tell("is killed");
            const DiskPhotograph photograph(Host());
            End();
            photograph.PutBack();
            return Begin();
        }
        if (isInterrupted) Sleep();

        ASSERT_TRUE(PassUntil(&IsSomewhere, 600)) << "nothing opens. " << Story();
        ExpectToGoOn();
    }
    void Sleep() {
        Tell("sleeps");
        Host().Minimise();
        Live(0.5);
        Host().Sleep(static_cast<double>(Random(3) ? LONG + Random(200'000) : Random(600)));
        Host().Restore();
        Live(1);
    }
    void Grow() {
        Account::Instance()->playerLevel = 4 + static_cast<int32_t>(Random(26));
        Account::Instance()->SaveAccount();
        OpenBusyPark();
        Tell("has a park");
    }
    // Into any of the places; the next start begins there.
    void Travel() {
        GoToHub();
        const auto place = std::array{GameStatusEnum::MainPark, GameStatusEnum::WaterPark, GameStatusEnum::Scenario}[Random(3)];
        if (place == GameStatusEnum::Scenario) ScenarioManager::Instance()->StartScenario(static_cast<ScenarioType>(Random(16)));
        ParkHubManager::Instance()->LoadPark(place);
        Tell("travels");
        ASSERT_TRUE(PassUntil(&IsInPark)) << "the place does not open. " << Story();
    }
};

TEST_P(RandomStartsTest, LeadToAParkThatCanBePlayed) {
    seesLessons = seesFirstPack = seesNews = Random(3) == 0;
    OpenPark(draws);
    if (!seesLessons) Grow();
    for (int start = 1; start < STARTS_A_PARK && !HasFailure(); ++start) {
        if (Random(3) == 0) Sleep();
        if (Random(2)) Host().CloseWindow(), Live(3);
        End();
        Begin();
        if (!HasFailure() && !seesLessons && Random(2)) Travel();
    }
}
INSTANTIATE_TEST_SUITE_P(Any, RandomStartsTest, testing::Range(0, Setting("STARTS", 40) / STARTS_A_PARK));

}  // namespace
}  // namespace Kelvane::Orvo
