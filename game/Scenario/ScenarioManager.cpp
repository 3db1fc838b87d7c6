#include "game/Scenario/ScenarioManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

std::string ScenarioManager::GetCurrentScenarioIdentificationName() {
    NOT_BUILT_YET("scenarios: none is current");
    return {};
}

}  // namespace Kelvane::Orvo
