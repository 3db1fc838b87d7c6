#include "game/Scenario/ScenarioCriteria.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

std::optional<int32_t> ScenarioCriteria::Measure(const GoalCriteria&, const Scenario&) {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
