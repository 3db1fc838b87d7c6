// A month of somebody who comes twice a day, and uses all that the game has: lessons, missions, gifts, scenarios, a corporation, and the
// shop for tickets. MONTH=30 plays so many days and tells of each; it takes half an hour. With TELL=1 it says more, with LATER=29 it begins
// so many days later, in a season. Each habit is a test of its own.
#include <malloc.h>

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <set>

#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/scene/SceneObject.h"
#include "game/AI/PeepSpawner.h"
#include "game/Achievements/AchievementManager.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Missions/ObjectiveTargets.h"
#include "game/Park/BigParkConverter.h"
#include "game/Park/Park.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "game/Player/CelebrationManager.h"
#include "game/Player/FeatureDatabase.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Scenario/ScenariosDatabase.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/Park/Errands.h"
#include "tests/game/Park/PretendPlayer.h"
#include "tests/game/Scenario/ScenarioPlayer.h"
#include "tests/game/Tutorial/LessonsTest.h"

namespace Kelvane::Orvo {
namespace {

using Habit = PretendPlayer::Habit;

class MonthTest : public LessonsTest, public testing::WithParamInterface<Habit> {
protected:
    MonthTest() {
        BeginOn();
        seesNews = true;
        errands.buysPacks = GetParam() != Habit::Clever;  // who has better uses for tickets,
        if (!errands.buysPacks) errands.Note("Shop");     // and only looks in there
    }

    // ---- A visit
    void ComeBackOn(int32_t day, int32_t hour) {
        errands.day = day;
        const char* const later = getenv("LATER");
        hoursLater = (day - 1 + (later ? atoi(later) : 0)) * 24 + hour - 12;
        secondsAFrame = day < 3 ? 1.0 / 30 : 0.1;  // lessons want a steady hand
        End();
        StartGame(true);  // so that nothing is made ready to be drawn
        ASSERT_TRUE(PassUntil([] { return Park::IsCurrentlyInPark() || IsInHub(); }));
        if (!SystemManager::IsPlayingMainPark()) {
            if (!IsInHub()) GoToHub();
            OpenFromHub();
        }
        Park::Instance()->GetPeepSpawner().ActivatePeeps(false);
        if (day == 1) PaveMainStreet();
        Attend();
    }
    // Before the lessons, whose buildings would stand in its way.
    static void PaveMainStreet() {
        std::vector<Point> street;
        for (Point tile = World::Instance()->EntranceBlock()->index; tile.y < 14; ++tile.y) street.push_back(tile);
        ParkBuilder::PaintPaths(street);
    }
    // Reads what comes, follows lessons and lets celebrations end, until the player is left in peace.
    void Attend() {
        for (int calm = 0, deeds = 0; calm < 4 && deeds < 100; ++calm) {
            Pass(0.5);
            if (!IsBusy()) continue;
            calm = 0;
            ++deeds;
            if (TouchCelebration()) continue;
            if (!Shown().empty()) {
                FollowLesson();
            } else {
                seen.insert(ViewName(ViewManager::Instance().GetActiveViews().back()));
                Host().PressBack();
            }
        }
    }
    static bool IsBusy() {
        return CardCeremonies::Instance().IsBusy() || CelebrationManager::LevelUpCeremonyOngoing() || !Shown().empty() ||
               ModalPanelsManager::Instance()->IsPanelDisplayed();
    }
    void FollowLesson() {
        Pass(1);  // what it points at may still be on its way
        const TutorialSequenceData* const step = TutorialManager::CurrentStep();
        if (!step) return;
        const std::string page = std::to_string(step->sequence) + " " + Shown();
        if (++pages[page] <= 3) return Follow(*step);
        std::printf("day %d: gives up lesson %s\n", errands.day, page.c_str());
        TutorialManager::Instance()->FinishStep(true);
    }

    void Wait(double seconds) {
        Host().Sleep(seconds);
        Frames(7);
    }
    // By the clock: who opens packs and reads does not build meanwhile.
    void PlayFor(int minutes) {
        constexpr int SECONDS_BETWEEN_LOOKS = 60 / PretendPlayer::LOOKS_A_MINUTE;
        PretendPlayer player(GetParam());
        player.likesCoasters = true;
        double lastPurchase = engine::Clock::UnscaledTime();
        for (const double end = lastPurchase + minutes * 60; engine::Clock::UnscaledTime() < end;) {
            errands.Run();
            const double now = engine::Clock::UnscaledTime();
            if (player.Look() || player.SavesForLand()) lastPurchase = now;
            if (now - lastPurchase > std::max(longestWait, 180.) && getenv("TELL"))
                std::printf("waits for %.0f s: %s\n", now - lastPurchase, player.Describe().c_str());
            longestWait = std::max(longestWait, now - lastPurchase);
            Wait(2);  // the park is counted again soon after the last change
            Wait(SECONDS_BETWEEN_LOOKS - 3);
            if (!IsBusy()) continue;
            const double begin = engine::Clock::UnscaledTime();
            Attend();
            lastPurchase += engine::Clock::UnscaledTime() - begin;  // who reads and follows lessons does not wait
        }
        if (!getenv("TELL")) return;
        std::printf("%s\ncoins from", player.Describe().c_str());
        for (const auto& [name, sum] : errands.coins) std::printf(" %s %lld", name.c_str(), static_cast<long long>(sum));
        std::printf("\n");
        errands.coins.clear();
    }

    // ---- Elsewhere
    void GoToMap() {
        if (!IsInHub()) GoToHub();
        Attend();
    }
    void PlayScenario(int minutes) {
        ScenarioManager& scenarios = *ScenarioManager::Instance();
        GoToMap();
        if (!scenarios.currentScenario) {
            std::vector<ScenarioType> all(ScenariosDatabase::Scenarios().size());
            for (size_t i = 0; i < all.size(); ++i) all[i] = static_cast<ScenarioType>(i);
            scenarios.StartScenario(*std::ranges::min_element(all, {}, &ScenarioManager::GetResult));
            errands.Note("Scenarios");
        }
        OpenFromHub(GameStatusEnum::Scenario);
        Park::Instance()->GetPeepSpawner().ActivatePeeps(false);
        ScenarioPlayer player;
        const auto& run = *scenarios.currentScenario;
        for (int minute = 0; minute < minutes && run.status == ScenarioStatus::InProgress && run.CountWonGoals() < 3; ++minute) {
            player.Look();
            Wait(2);
            Wait(57);
            if (IsBusy()) Attend();
        }
        if (run.status == ScenarioStatus::InProgress && run.CountWonGoals() < 3) return GoToHub();
        const std::string name = run.IdentificationName;
        scenarios.TakeHome();
        ASSERT_TRUE(PassUntil(&IsInHub));
        scenarios.ClaimScenario({});
        std::printf("day %d: %s ends with %d medals\n", errands.day, name.c_str(), ScenarioManager::GetResult(run.id));
        Attend();
    }
    void VisitWaterPark() {
        GoToMap();
        OpenFromHub(GameStatusEnum::WaterPark);
        Attend();
        errands.Note("WaterPark");
        GoToHub();
    }
    // The map offers it who has bought all land of the first one. This player's frames are too long for the walk through it.
    void MoveToBiggerPark() {
        if (!BigParkConverter::Instance()->IsUpgradeToBiggerParkPossible()) return;
        GoToMap();
        BigParkConverter::Instance()->BeginSaveDataConversionToBigPark();
        ASSERT_TRUE(PassUntil([] { return BigParkConverter::Instance()->ConversionState() == ConversionStep::Completed; }));
        Attend();
        errands.Note("BiggerPark");
    }
    void JoinCorporation() {
        Errands::JoinCorporation();
        if (PassUntil([] { return CorporationManager::Instance()->IsMember(); }, 20)) errands.Note("Corporations");
        Attend();
    }

    // ---- What became of it
    static uint64_t Coins() { return Wallet::Instance()->GetSoftCurrency(); }
    struct Sizes {
        double saved = 0, memory = 0;  // MB
    };
    Sizes Measure() {
        malloc_trim(0);  // else what is free counts too
        Sizes sizes;
        for (const auto& file : std::filesystem::recursive_directory_iterator(Host().DataFolder() + "/SaveFolder"))
            if (file.is_regular_file()) sizes.saved += static_cast<double>(file.file_size()) / 1e6;
        size_t pages = 0, resident = 0;
        std::ifstream("/proc/self/statm") >> pages >> resident;
        sizes.memory = static_cast<double>(resident) * 4096 / 1e6;
        return sizes;
    }
    void Tell(const Sizes& sizes) {
        const Wallet& wallet = *Wallet::Instance();
        int kinds = 0, levels = 0, achievements = 0;
        for (const auto& card : CardInventory::Instance()->Cards()) ++kinds, levels += card->Level();
        const AchievementManager& manager = *AchievementManager::Instance();
        for (const AchievementData& one : manager.Achievements())
            achievements += manager.GetProgress(one).state == AchievementState::Closed;
        std::printf("| %d | %d | %llu | %llu | %llu | %llu | %d | %d | %d | %d | %d/%d | %.2f | %.0f | %.0f |%s |\n", errands.day,
                    Account::GetPlayerLevel(), static_cast<unsigned long long>(wallet.GetSoftCurrency()),
                    static_cast<unsigned long long>(wallet.GetHardCurrency()), static_cast<unsigned long long>(wallet.GetHeartCurrency()),
                    static_cast<unsigned long long>(ObjectiveTargets::GetHourlyRevenue()),
                    SimulationManager::Instance()->GetPeepsInThePark(), Park::Instance()->GetTotalParkEntitiesAmount(),
                    Account::Instance()->GetRecord().missionsCompletedCount, achievements, kinds, levels, sizes.saved, sizes.memory,
                    longestWait, errands.TakeNews().c_str());
        std::fflush(stdout);
        longestWait = 0;
    }

    static void TellWhatIsLeft() {
        const auto lands = ParkExpansionManager::Instance()->GetParkExpansions();
        std::printf("left: %td pieces of land;", std::ranges::count_if(lands, [](const auto& land) { return land->IsLocked(); }));
        const AchievementManager& manager = *AchievementManager::Instance();
        for (const AchievementData& one : manager.Achievements())
            if (const AchievementProgress progress = manager.GetProgress(one); progress.state != AchievementState::Closed)
                std::printf(" %s %llu of %d;", one.assetName.c_str(), static_cast<unsigned long long>(progress.value),
                            manager.GetAmount(one));
        std::printf("\n");
    }

    Errands errands;
    std::map<std::string, int> pages;  // of lessons, by how often they were followed
    std::set<std::string> seen;        // screens that came by themselves
    double longestWait = 0;            // of the day, in seconds, without anything to buy or to save for
};

// What has no errand of its own: fences and the ride along are for the eyes.
static const std::set<std::string> FOR_THE_EYES{"feature__Fences__name", "feature__CoasterCamera__name"};

TEST_P(MonthTest, BringsSomethingNewAgainAndAgain) {
    const char* const wanted = getenv("MONTH");
    if (!wanted) GTEST_SKIP() << "MONTH=30 plays it";
    constexpr int FIRST_VISIT = 40, LATER_VISITS = 10, SCENARIO = 15;
    std::printf(
        "| day | level | coins | tickets | hearts | coins an hour | guests | buildings | missions | achievements | cards/levels | saved MB "
        "| memory MB | "
        "longest wait s | first time |\n");
    Sizes first, last;
    for (int32_t day = 1; day <= atoi(wanted); ++day) {
        for (const int32_t hour : {12, 20}) {
            ComeBackOn(day, hour);
            PlayFor(day == 1 && hour == 12 ? FIRST_VISIT : LATER_VISITS);
        }
        if (Account::GetPlayerLevel() >= 16 && !CorporationManager::Instance()->IsMember()) JoinCorporation();
        last = Measure();
        if (2 * day <= atoi(wanted)) first = last;  // by then the park has nearly all that it will hold
        EXPECT_LE(longestWait, 300) << "nothing to buy or to save for on day " << day;
        EXPECT_LT(Coins(), 4 * ObjectiveTargets::GetHourlyRevenue()) << "they pile up on day " << day;
        Tell(last);
        if (getenv("TELL") || day == atoi(wanted)) TellWhatIsLeft();
        MoveToBiggerPark();
        if (Account::GetPlayerLevel() >= 12 && day % 2 == 0) PlayScenario(SCENARIO);
        if (Account::GetPlayerLevel() >= 8 && day % 7 == 3) VisitWaterPark();
        EXPECT_LT(last.saved, 2);
    }
    std::string screens;
    for (const std::string& name : seen) screens += " " + name;
    std::printf("came by themselves:%s\n", screens.c_str());
    EXPECT_LT(last.memory, first.memory + 20);
    for (const auto& feature : SystemManager::Instance()->GameDataProvider().GetNonNullInstances<FeatureProgressionData>())
        EXPECT_TRUE(FOR_THE_EYES.contains(feature.identificationName) ||
                    std::ranges::any_of(errands.FirstDays(),
                                        [&](const auto& one) { return feature.identificationName == "feature__" + one.first + "__name"; }))
            << feature.identificationName << " was never used";
}
INSTANTIATE_TEST_SUITE_P(Players, MonthTest, testing::Values(Habit::Careful, Habit::Greedy, Habit::Clever),
                         [](const auto& info) { return engine::ToText(info.param); });

}  // namespace
}  // namespace Kelvane::Orvo
