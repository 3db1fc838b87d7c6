// Whether the scenarios can be won. SCENARIOS_PLAYED=1 lets a careful player go through all of them, day by day, and tells when each goal was
// reached; it takes many minutes. FIRST_COINS is what the player brings along.
#include <cfloat>
#include <cstdio>
#include <cstdlib>
#include <set>

#include "engine/core/Format.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneWorld.h"
#include "engine/sound/AudioSource.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Cardulum/Cards/AttractionData.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Scenario/ScenarioResearchManager.h"
#include "game/Simulation/SimulationManager.h"
#include "tests/game/AI/BusyParkTest.h"
#include "tests/game/Park/PretendPlayer.h"

namespace Kelvane::Orvo {
namespace {

// Builds what the open goal asks for before anything else, and lets the research go on.
class ScenarioPlayer {
public:
    void Look() {
        Research();
        economy.mayBuild = [this](const BaseCardData& card) { return MayBuild(card); };
        const Scenario& run = *ScenarioManager::Instance()->currentScenario;
        const auto goal = std::ranges::find(run.goals, ScenarioGoalStatus::InProgress, &ScenarioGoal::goalStatus);
        if (goal == run.goals.end()) return;
        for (const GoalCriteria& criterion : goal->listOfGoalCriteria)
            for (int i = 0; i < MOST_AT_ONCE && !criterion.IsMet(); ++i)
                if (const auto wish = WishFor(criterion); !economy.BuildOneOf(wish) && !(economy.HasForSale(wish) && MakeRoom(wish))) break;
        economy.Look();
    }
    std::string Describe() const { return economy.Describe(); }

private:
    static constexpr int MOST_AT_ONCE = 5;

    static bool Is(const GoalCriteria& criterion, std::string_view name) { return criterion.criteriaHash == engine::TextHash(name); }

    static void Research() {
        ScenarioResearchManager& research = *ScenarioResearchManager::Instance();
        if (research.IsReady()) research.GiveReward();
        CardCeremonies::Instance().Clear();
        if (research.GetEnd()) return;
        for (size_t i = research.GetOffers().size(); i-- > 0;) {  // the slow ones bring most
            const ScenarioResearchTable& offer = research.GetOffers()[i];
            if (offer.ticket == 0 && static_cast<uint64_t>(offer.coin) * 4 < Wallet::Instance()->GetSoftCurrency() && research.Research(i)) return;
        }
    }

    static PretendPlayer::Test OfType(CardTypeEnum type) {
        return [type](const BaseCardData& card) { return card.cardType == type; };
    }
    static PretendPlayer::Test WishFor(const GoalCriteria& criterion) {
        for (const char* const name : {"PropCount", "BuildingCount", "RideAndDecoration", "AverageDecoration"})
            if (Is(criterion, name)) return OfType(CardTypeEnum::Prop);
        if (Is(criterion, "RidesCount")) return OfType(CardTypeEnum::FlatRide);
        if (Is(criterion, "RestoAndSatisfaction")) return OfType(CardTypeEnum::Resto);
        if (Is(criterion, "CoasterWithExcitement") || Is(criterion, "CoasterLessLength")) return OfType(CardTypeEnum::BYO);
        if (Is(criterion, "RideLessNausea"))
            return [most = criterion.secondGoal](const BaseCardData& card) {
                int32_t nausea = 0;
                return card.cardType == CardTypeEnum::FlatRide && card.TryGetStatValue(StatEnum::Nausea, card.GetLevel(), nausea) && nausea < most;
            };
        // All else comes with guests, and those with what they need.
        const PresimulationResults& guests = SimulationManager::Instance()->GetPresimulationResults();
        constexpr float CONTENT = 70;
        if (!Is(criterion, "Satisfaction") && std::min(guests.foodSatisfaction, guests.hygieneSatisfaction) > CONTENT) return OfType(CardTypeEnum::FlatRide);
        if (guests.funSatisfaction <= std::min(guests.foodSatisfaction, guests.hygieneSatisfaction)) return OfType(CardTypeEnum::FlatRide);
        if (guests.foodSatisfaction <= guests.hygieneSatisfaction) return OfType(CardTypeEnum::Resto);
        return [](const BaseCardData& card) { return card.identificationName == "Utilities_Toilets"; };
    }
    // Goals that allow only so much count for all that is built.
    bool MayBuild(const BaseCardData& card) const {
        const Scenario& run = *ScenarioManager::Instance()->currentScenario;
        for (const GoalCriteria& criterion : run.goals.back().listOfGoalCriteria) {
            if (Is(criterion, "FoodMax") && card.cardType == CardTypeEnum::Resto) return criterion.goalProgress < criterion.goal - 10;
            if (Is(criterion, "BuildingMaxCount")) return card.cardType != CardTypeEnum::Prop && Park::Instance()->GetTotalParkEntitiesAmount() < criterion.goal;
        }
        return true;
    }

    // What earns least on its ground goes, for something that is needed more.
    static bool MakeRoom(const PretendPlayer::Test& wish) {
        static const std::set<CardTypeEnum> KEPT{CardTypeEnum::BYO, CardTypeEnum::Resto, CardTypeEnum::Utilities, CardTypeEnum::Station};
        std::shared_ptr<ParkEntity> worst;
        double least = DBL_MAX;
        for (const auto& entity : Park::Instance()->GetParkEntities()) {
            const Point size = entity->GetCurrentSizing();
            const auto* const till = entity->GetBrick<CollectableBrick>();
            if (size.x * size.y < 4 || wish(*entity->card) || KEPT.contains(entity->card->cardType)) continue;
            const double worth = (till ? till->GetHourlyRevenue() : 0) / (size.x * size.y);
            if (worth < least) worst = entity, least = worth;
        }
        if (worst) ParkManager::Instance()->RemoveParkEntity(*worst, false, true);
        return worst != nullptr;
    }

    PretendPlayer economy{PretendPlayer::Habit::Careful};
};

class ScenarioPlayTest : public BusyParkTest, public testing::WithParamInterface<int32_t> {
protected:
    static Scenario& Run() { return *ScenarioManager::Instance()->currentScenario; }
    void Begin() {
        secondsAFrame = 0.2;
        OpenPark();
        Account::Instance()->playerLevel = 14;
        PlayerBasicInfo::Instance()->MainParkValue = 500'000;  // who comes here has a park of his own
        const char* const coins = getenv("FIRST_COINS");
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, static_cast<uint64_t>(coins ? atoi(coins) : 100'000));
        GoToHub();
        ScenarioManager::Instance()->StartScenario(static_cast<ScenarioType>(GetParam()));
        OpenFromHub(GameStatusEnum::Scenario);
        Spawner().ActivatePeeps(false);
    }
    void Away(double hours) {
        constexpr double MINUTES = 5;  // no park is left alone for longer without a look at its clocks
        for (engine::AudioSource* const source : engine::SceneWorld::Get().FindAll<engine::AudioSource>()) source->Stop();  // else all is played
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
    while (Run().status == ScenarioStatus::InProgress && won < 3) {
        for (int minute = 0; minute < MINUTES_A_VISIT && won < 3 && Run().status == ScenarioStatus::InProgress; ++minute) {
            player.Look();
            Frames(20);
            Host().Sleep(55);
            Frames(8);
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
                for (const GoalCriteria& criterion : goal.listOfGoalCriteria) goals += engine::Format(" {0}/{1}", criterion.goalProgress, criterion.goal);
            std::printf("%s day %.1f:%s %s\n", name.c_str(), *Run().DaysSinceStart(), goals.c_str(), player.Describe().c_str());
            std::fflush(stdout);
        }
        Away(24.0 / VISITS_A_DAY - MINUTES_A_VISIT / 60.0);
    }
    EXPECT_EQ(won, 3) << name;
    std::printf("%s won %d of %d days\n", story.c_str(), won, Run().data->duration);
}

INSTANTIATE_TEST_SUITE_P(All, ScenarioPlayTest, testing::Range(0, 16), [](const auto& info) {
    return std::string(engine::NameOf(static_cast<ScenarioType>(info.param)));
});

}  // namespace
}  // namespace Kelvane::Orvo
