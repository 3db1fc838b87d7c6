/*
 * Scales card stats by one factor that holds for all cards and then by the twists of the played
 * scenario. The setter and resetter change a map shared by the whole file, and both ModifyStat
 * overloads read it, so a stat without an entry passes through unchanged.
 * GetStatModifiedByScenarioTwists builds on the integer overload and looks up the twist rows by
 * the scenario's identification name.
 */
#include "game/Cardulum/Cards/CardStatModifiers.h"

#include <map>

#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Scenario/ScenariosDatabase.h"

namespace Kelvane::Orvo {
namespace {

engine::PerRun<std::map<CardStatEnum, float>> factors;

}  // namespace

// A second call for the same stat replaces the factor, it does not multiply with the earlier one.
void GlobalCardStatsModifiers::SetStatModifier(CardStatEnum cardStat, float factor) { (*factors)[cardStat] = factor; }
void GlobalCardStatsModifiers::ResetStatModifier(CardStatEnum cardStat) { factors->erase(cardStat); }
float GlobalCardStatsModifiers::ModifyStat(CardStatEnum cardStat, float value) {
    const auto found = factors->find(cardStat);
    return found == factors->end() ? value : found->second * value;
}
int32_t GlobalCardStatsModifiers::ModifyStat(CardStatEnum cardStat, int32_t value) {
    const auto found = factors->find(cardStat);
    // In floats, as the factors are: 0.8 times 25 is 20, not a little more.
    return found == factors->end() ? value : engine::CeilToInteger(found->second * static_cast<float>(value));
}

// Rounds up twice: once after the global factor and once after the twists. With value 5, a factor
// of 0.5 and a twist of 0.75, 2.5 becomes 3 and 2.25 becomes 3, where rounding once would give 2.
int32_t CardStatModifierUtils::GetStatModifiedByScenarioTwists(CardTypeEnum cardType, CardStatEnum cardStat, int32_t value) {
    const int32_t result = GlobalCardStatsModifiers::ModifyStat(cardStat, value);
    const std::shared_ptr<Scenario> scenario = ScenarioManager::GetPlayedScenario();
    if (!scenario) return result;
    // Kept as a float over the loop, so several matching twists multiply before the result is
    // rounded.
    float twisted = static_cast<float>(result);
    for (const ScenarioCardTypeSpecificTwistData& row :
         ScenariosDatabase::GetScenarioCardTypeSpecificTwistData(scenario->IdentificationName))
        if (row.affectedCardType == cardType && GetStatEnumModifiedByTwist(row.scenarioTwistEnum) == cardStat) twisted *= row.twistValue;
    return engine::CeilToInteger(twisted);
}

CardStatEnum CardStatModifierUtils::GetStatEnumModifiedByTwist(TwistEnum twist) {
    switch (twist) {
        case TwistEnum::HygieneMalus:
        case TwistEnum::BuildingHygieneMalus:
            return CardStatEnum::Hygiene;
        case TwistEnum::FoodMalus:
        case TwistEnum::BuildingFoodMalus:
            return CardStatEnum::Food;
        case TwistEnum::RideCapacityMalus:
            return CardStatEnum::Capacity;
        // Rows with other twists are thus skipped, unless the caller asks for CardStatEnum::None
        // itself.
        default:
            return CardStatEnum::None;
    }
}

}  // namespace Kelvane::Orvo
