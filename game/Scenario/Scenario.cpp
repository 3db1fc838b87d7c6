#include "game/Scenario/Scenario.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Time/TimeManager.h"

namespace Kelvane::Orvo {

Point Scenario::GetLevelSize() const {
    NOT_BUILT_YET("the sizes of scenarios: that of the main park");
    return {64, 64};
}

int32_t Scenario::LimitedPathAmount() const {
    NOT_BUILT_YET("the paths that scenarios allow: as many as the player likes");
    return 0;
}

std::optional<double> Scenario::DaysSinceStart() const {
    if (!startTime) return {};
    return (TimeManager::Instance().GetDateTime() - *startTime).TotalDays();
}

}  // namespace Kelvane::Orvo
