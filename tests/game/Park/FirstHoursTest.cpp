#include <algorithm>
#include <cstdio>
#include <cstdlib>

#include "game/Achievements/AchievementManager.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Missions/MissionManager.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/ParkManager.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Simulation/SimulationManager.h"
#include "tests/game/AI/BusyParkTest.h"
#include "tests/game/Park/PretendPlayer.h"

namespace Kelvane::Orvo {
namespace {

using Habit = PretendPlayer::Habit;

class FirstHoursTest : public BusyParkTest, public testing::WithParamInterface<Habit> {
protected:
    // From a new park on. Returns the longest time without anything to buy, in seconds.
    double Play(PretendPlayer& player, int minutes) {
        constexpr int SECONDS_BETWEEN_LOOKS = 60 / PretendPlayer::LOOKS_A_MINUTE;
        Spawner().ActivatePeeps(false);
        int longestWait = 0, lastPurchase = 0;
        for (int second = SECONDS_BETWEEN_LOOKS; second <= minutes * 60; second += SECONDS_BETWEEN_LOOKS) {
            // The park is counted again some frames after the last change. Then nothing is to be seen until the next look.
            Frames(15);
            Host().Sleep(SECONDS_BETWEEN_LOOKS - 16 * secondsAFrame);
            Frames(1);
            CardCeremonies::Instance().Clear();
            Host().Tap({640, 640});  // whatever asks for it
            const bool hadCoaster = player.HasCoaster();
            ClaimAll();
            const bool hasBought = player.Look();
            longestWait = std::max(longestWait, second - lastPurchase);
            if (hasBought) lastPurchase = second;
            if (!getenv("MINUTES_PLAYED")) continue;
            if (!hadCoaster && player.HasCoaster()) std::printf("first coaster after %d minutes\n", second / 60);
            if (second % 300 == 0)
                std::printf("minute %d: %s, %d missions for %llu coins\n", second / 60, player.Describe().c_str(), missions,
                            static_cast<unsigned long long>(missionCoins));
            std::fflush(stdout);
        }
        return longestWait;
    }

    // Most missions ask for what the park needs anyway. For the others, such as reading thoughts,
    // the player finds the time within some minutes.
    void ClaimAll() {
        const engine::DateTime now = TimeManager::Instance().GetDateTime();
        const auto open = MissionManager::Instance()->Missions();
        for (const auto& mission : open) {
            if (!mission) continue;
            if (mission->startDateTime && now - *mission->startDateTime > engine::TimeSpan::FromMinutes(8)) mission->Resolve();
            const uint64_t before = Wallet::Instance()->GetSoftCurrency();
            if (!MissionManager::Instance()->Claim(mission, CameraUtils::ScreenCenter())) continue;
            missionCoins += Wallet::Instance()->GetSoftCurrency() - before;
            ++missions;
        }
        for (const AchievementData& achievement : AchievementManager::Instance()->Achievements())
            AchievementManager::Instance()->Claim(achievement.assetName, CameraUtils::ScreenCenter());
    }
    int missions = 0;
    uint64_t missionCoins = 0;

    // Coins a minute. Guests come by what the run before has found: two of them bring the park up to date.
    double SettledIncome() {
        SimulationManager::Instance()->StartSimulation();
        Pass(4);
        Host().Sleep(125);
        Frames(2);
        double income = 0;
        for (const auto& entity : Park::Instance()->GetParkEntities())
            if (const auto* const brick = entity->GetBrick<BasicBrick>()) income += brick->GetSimulation().cashFlowPresimulation / 60;
        return income;
    }
    static void RemoveServicesAndDecorations() {
        const auto entities = Park::Instance()->GetParkEntities();
        for (const auto& entity : entities)
            if (entity->card->cardType == CardTypeEnum::Utilities || entity->card->cardType == CardTypeEnum::Prop)
                ParkManager::Instance()->RemoveParkEntity(*entity, false, true);
    }
};

// MINUTES_PLAYED=120 plays two hours, and tells how the park grows.
TEST_P(FirstHoursTest, AlwaysHoldSomethingToDoAndPayForAGoodPark) {
    const char* const wanted = getenv("MINUTES_PLAYED");
    const int minutes = wanted ? atoi(wanted) : 10;
    secondsAFrame = 0.2;
    OpenPark(true);
    PretendPlayer player(GetParam());
    const double longestWait = Play(player, minutes);
    EXPECT_LE(longestWait, 300);
    EXPECT_GE(Account::GetPlayerLevel(), 4);
    EXPECT_LE(Account::GetPlayerLevel(), wanted ? 20 : 7) << "nobody is that clever";
    EXPECT_GE(player.Built().size(), 8u);
    EXPECT_TRUE(player.HasCoaster() || minutes < 30);

    const double good = SettledIncome();
    EXPECT_GE(good, 350);
    RemoveServicesAndDecorations();
    const double poor = SettledIncome();
    EXPECT_GT(good, 1.3 * poor);
    if (wanted) std::printf("longest wait %.0f seconds, %.0f coins a minute, %.0f in a poor park\n", longestWait, good, poor);
}
INSTANTIATE_TEST_SUITE_P(Players, FirstHoursTest, testing::ValuesIn(engine::MembersOf<Habit>()),
                         [](const auto& info) { return engine::ToText(info.param); });

}  // namespace
}  // namespace Kelvane::Orvo
