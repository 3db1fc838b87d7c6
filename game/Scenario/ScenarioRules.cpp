/*
 * Turns the twists named in a scenario's row into a set of rules, and puts the card factors among
 * them into force for a scenario's park. Of builds the rules from the row alone. The step
 * registered below sets the factors of the played scenario in the global modifiers when the park
 * starts and resets the same stats when it goes.
 */
#include "game/Scenario/ScenarioRules.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/CardStatModifiers.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/StartUp.h"
#include "game/Notifications/NotificationData.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioData.h"
#include "game/Scenario/ScenarioManager.h"

namespace Kelvane::Orvo {

ScenarioRules ScenarioRules::Of(const ScenarioData& scenario) {
    ScenarioRules rules;
    // Names and values are paired by their place, so a name without a value, or a value without a
    // name, is left out.
    for (size_t i = 0; i < std::min(scenario.twist.size(), scenario.twistValue.size()); ++i) {
        const std::string& name = scenario.twist[i];
        if (name.empty()) continue;
        const auto twist = engine::FindMember<TwistEnum>(name);
        if (!twist) {
            DebugTools::LogError("[Scenario] - Twist type \"{0}\" of {1} is unknown.", name, scenario.identificationName);
            continue;
        }
        const auto whole = engine::ToInteger<int32_t>(scenario.twistValue[i]);
        // A twist on a card stat keeps its fraction, so it takes the value from the row and not
        // the whole number. The switches below compare with 1: NoPath with 1 forbids paths, with 0
        // it allows them. When a twist is named twice, the later value stands.
        if (const CardStatEnum stat = CardStatModifierUtils::GetStatEnumModifiedByTwist(*twist); stat != CardStatEnum::None)
            rules.cardStats[stat] = scenario.twistValue[i];
        else if (*twist == TwistEnum::NoPath)
            rules.canBuildPaths = whole != 1;
        else if (*twist == TwistEnum::NoPriceChange)
            rules.canChangeEntitiesPrice = whole != 1;
        else if (*twist == TwistEnum::FreeRides)
            rules.forceFreeRides = whole == 1;
        else if (*twist == TwistEnum::UnbreakableRides)
            rules.unbreakableRides = whole == 1;
        else if (*twist == TwistEnum::PathMax)
            rules.limitedPathAmount = std::max(0, whole);
    }
    return rules;
}

// They hold before the cards are read, and for as long as anything of the park is left.
static const bool rules = ParkStartUp::Add(
    ParkStage::Systems, 1, Parks::Scenario,
    [](ParkManager&) {
        if (const auto scenario = ScenarioManager::GetPlayedScenario())
            for (const auto& [stat, factor] : scenario->rules.cardStats) GlobalCardStatsModifiers::SetStatModifier(stat, factor);
    },
    [] {
        // The stats to reset are read from the played scenario, so it must still be known when
        // this runs; otherwise the factors would stay set globally.
        if (const auto scenario = ScenarioManager::GetPlayedScenario())
            for (const auto& [stat, factor] : scenario->rules.cardStats) GlobalCardStatsModifiers::ResetStatModifier(stat);
    });

}  // namespace Kelvane::Orvo
