#include "game/Scenario/ScenarioRules.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

ScenarioRules ScenarioRules::Of(const ScenarioData&) {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
