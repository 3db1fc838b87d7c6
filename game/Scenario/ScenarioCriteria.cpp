/*
 * Measures how far a scenario goal's criterion has come. The criterion carries only a hash of its
 * name, so Measure hashes the names in a table until one matches, runs that row's function on the
 * open park and its simulation, and converts the result to a whole number. Gathered coins are the
 * exception, as the scenario itself counts them. Whether the number is enough is decided by the
 * caller, not here.
 */
#include "game/Scenario/ScenarioCriteria.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/Park/ParkManager.h"
#include "game/Scenario/Scenario.h"
#include "game/Simulation/SimulationManager.h"

namespace Kelvane::Orvo {

namespace {

constexpr std::string_view GATHER_COINS = "GatherCoins";

// The connection is checked first, so test sees only entities that guests can reach from the
// entrance.
template <class Test>
double CountConnected(const ParkEntityList& entities, Test test) {
    return static_cast<double>(
        std::ranges::count_if(entities, [&](const auto& entity) { return entity->ConnectedToEntrance() && test(*entity); }));
}

// A stat that an entity does not have never reaches a threshold.
double CountWithStat(const ParkEntityList& entities, StatEnum stat, int32_t atLeast) {
    return CountConnected(entities, [=](const ParkEntity& entity) {
        int32_t value = 0;
        // The result of TryGetStatValue has to be checked too: with a threshold of 0, the initial
        // 0 would otherwise count an entity without the stat.
        return entity.TryGetStatValue(stat, value) && value >= atLeast;
    });
}

// Takes in all rides, connected or not: 10, 20 and 45 give 25. Without rides it is 0, which avoids
// dividing by zero.
double AverageDecoration(const Park& park) {
    const ParkEntityList rides = park.GetAllRides();
    double sum = 0;
    for (const auto& ride : rides) sum += ride->GetStatValue(StatEnum::DecorationInfluence);
    return rides.empty() ? 0 : sum / static_cast<double>(rides.size());
}

// By what guests have paid: a price that was only just set earns nothing yet.
double RevenuePerHour(const Park& park) {
    // The entrance always counts; the other entities add their cash flow only while connected, and
    // only if they have a BasicBrick.
    double sum = park.GetParkEntrance().GetHourlyRevenue();
    for (const auto& entity : park.GetAllCollectableEntities())
        if (const auto* const basic = entity->GetBrick<BasicBrick>(); basic && entity->ConnectedToEntrance())
            sum += basic->GetCashFlowWithModifiers();
    return sum;
}

// A coaster without the brick or without a track is not counted as short. The limit itself is too
// long: at 200, a length of 199 passes and 200 does not.
bool IsShorterThan(const ParkEntity& coaster, int32_t length) {
    const auto* const brick = coaster.GetBrick<CoasterBrick>();
    return brick && brick->track && brick->GetCoasterLength() < length;
}

// One way to measure. The function is a plain pointer, so the lambdas in the table cannot capture;
// all they need comes in as arguments. The threshold is the criterion's secondGoal, which many
// rows ignore.
struct Criterion {
    std::string_view name;
    double (*measure)(const Park& park, const SimulationManager& simulation, int32_t threshold);
};

using Simulation = SimulationManager;

// A name containing "Max" makes Scenario::MakeGoals mark the criterion as an upper limit. That is
// why BuildingCount and BuildingMaxCount can measure the same number and still be different goals.
constexpr Criterion CRITERIA[] = {
    {"RidesCount",
     [](const Park& park, const Simulation&, int32_t) { return CountConnected(park.GetAllRides(), [](auto&) { return true; }); }},
    {"Satisfaction",  // nobody is content in an empty park
     [](const Park&, const Simulation&, int32_t) -> double {
         return ParkManager::GetCurrentPeepCount() > 0 ? Simulation::GetPeepsSatisfaction() : 0;
     }},
    {"PeepCount", [](const Park&, const Simulation&, int32_t) -> double { return ParkManager::GetCurrentPeepCount(); }},
    {"PropCount",
     [](const Park& park, const Simulation&, int32_t) -> double { return park.GetParkEntitiesCountByType(CardTypeEnum::Prop); }},
    {"AverageDecoration", [](const Park& park, const Simulation&, int32_t) { return AverageDecoration(park); }},
    {"RideAndDecoration", [](const Park& park, const Simulation&,
                             int32_t least) { return CountWithStat(park.GetAllRides(), StatEnum::DecorationInfluence, least); }},
    {"RestoAndSatisfaction",
     [](const Park& park, const Simulation&, int32_t least) { return CountWithStat(park.GetAllRestos(), StatEnum::Satisfaction, least); }},
    {"RevenuePerHour", [](const Park& park, const Simulation&, int32_t) { return RevenuePerHour(park); }},
    {"BuildingCount", [](const Park& park, const Simulation&, int32_t) -> double { return park.GetTotalParkEntitiesAmount(); }},
    {"BuildingMaxCount", [](const Park& park, const Simulation&, int32_t) -> double { return park.GetTotalParkEntitiesAmount(); }},
    {"CompoundCount",
     [](const Park& park, const Simulation&, int32_t) {
         // Unlike the ride counts, this does not ask for a connection to the entrance. Props
         // without a card are passed over.
         return static_cast<double>(std::ranges::count_if(park.GetAllDecorations(), [](const auto& prop) {
             return prop->card && prop->card->subCategory == SubCategoryEnum::Compound;
         }));
     }},
    {"RideLessNausea",
     [](const Park& park, const Simulation&, int32_t below) {
         return CountConnected(park.GetAllRides(), [=](const ParkEntity& ride) { return ride.GetStatValue(StatEnum::Nausea) < below; });
     }},
    {"FoodMax", [](const Park&, const Simulation& simulation, int32_t) -> double { return simulation.GetPeepsFoodSatisfaction(); }},
    {"CoasterWithExcitement",
     [](const Park& park, const Simulation&, int32_t above) {
         // Strictly above, whereas CountWithStat includes its threshold: at 50, an excitement of
         // 50 does not count here.
         return CountConnected(park.GetAllBYOCoasters(),
                               [=](const ParkEntity& ride) { return ride.GetStatValue(StatEnum::Excitement) > above; });
     }},
    {"CoasterLessLength",
     [](const Park& park, const Simulation&, int32_t below) {
         return CountConnected(park.GetAllBYOCoasters(), [=](const ParkEntity& ride) { return IsShorterThan(ride, below); });
     }},
    {"ParkValue",
     [](const Park&, const Simulation& simulation, int32_t) { return static_cast<double>(simulation.GetParkValues().scenarioParkValue); }},
};

}  // namespace

std::optional<int32_t> ScenarioCriteria::Measure(const GoalCriteria& criterion, const Scenario& scenario) {
    const Park* const park = Park::Instance();
    const SimulationManager* const simulation = SimulationManager::Instance();
    // Answered before the park is looked at, since the coins are kept in the scenario and are
    // known without an open park.
    if (criterion.criteriaHash == engine::TextHash(GATHER_COINS)) return scenario.coinsGathered;
    const auto found =
        std::ranges::find_if(CRITERIA, [&](const Criterion& one) { return engine::TextHash(one.name) == criterion.criteriaHash; });
    // No value, rather than 0, for an unknown name: MeasureGoals then leaves the criterion out,
    // while a 0 would overwrite its progress and be judged.
    if (found == std::end(CRITERIA)) return {};
    if (!park || !simulation) return criterion.goalProgress;                                      // as it was when the park was open
    return engine::ToInteger<int32_t>(found->measure(*park, *simulation, criterion.secondGoal));  // ends at the largest number
}

}  // namespace Kelvane::Orvo
