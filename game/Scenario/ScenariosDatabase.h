#pragma once
#include <memory>
#include <string>
#include <vector>

#include "game/Scenario/ScenarioData.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// The scenarios, the texts of their goals and their twists. Filled once a run.
class ScenariosDatabase {
public:
    static void InitScenarios(IGameDataProvider& dataProvider);

    // Those that are in the game. The place in the list is the scenario's id number.
    static const std::vector<std::shared_ptr<const ScenarioData>>& Scenarios();
    static std::shared_ptr<const ScenarioData> GetScenarioDataByID(int32_t idNumber);  // or none
    static ScenarioType Find(const std::string& identificationName);                   // None: today's table lacks it

    // A goal's criterion is known by the hash of its name (engine::TextHash). Old saves have another hash: this gives the new one.
    static int32_t ValidateLegacyHashCode(int32_t hashCode);
    // The localization key of a criterion, by either hash. Empty when there is none.
    static std::string GetScenarioGoalLoc(int32_t goalCriteriaHash);

    static std::vector<ScenarioCardTypeSpecificTwistData> GetScenarioCardTypeSpecificTwistData(
        const std::string& scenarioIdentificationName);
};

}  // namespace Kelvane::Orvo
