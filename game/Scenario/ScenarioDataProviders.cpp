/*
 * Turns a table's key into its path in the folder of the current scenario.
 */
#include "game/Scenario/ScenarioDataProviders.h"

#include "game/Scenario/ScenarioManager.h"

namespace Kelvane::Orvo {

// The scenario's name is read when a key is transformed, not here, so one provider serves one run
// after another.
ScenarioSpecificDataProvider::ScenarioSpecificDataProvider()
    : PathTransformingProvider(
          [](std::string_view key) { return Join("JSONFilesScenario/" + ScenarioManager::GetCurrentScenarioIdentificationName(), key); }) {}

}  // namespace Kelvane::Orvo
