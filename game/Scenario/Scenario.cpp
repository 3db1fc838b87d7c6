#include "game/Scenario/Scenario.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Time/TimeManager.h"

namespace Kelvane::Orvo {

Point Scenario::GetLevelSize() const {
    NOT_BUILT_YET("the sizes of scenarios: that of the main park");
    return {64, 64};
}

std::optional<double> Scenario::DaysSinceStart() const {
    if (!startTime) return {};
    return (TimeManager::Instance().GetDateTime() - *startTime).TotalDays();
}

Scenario::Scenario(ScenarioType, std::shared_ptr<const ScenarioData>, int32_t) {}
std::vector<ScenarioGoal> Scenario::MakeGoals(const ScenarioData&, int32_t) {
    NOT_BUILT_YET("");
    return {};
}
bool Scenario::IsLandmarkAvailable(LandmarkMarkerEnum) const {
    NOT_BUILT_YET("");
    return false;
}
std::optional<engine::DateTime> Scenario::EndTime() const {
    NOT_BUILT_YET("");
    return {};
}
int32_t Scenario::CountWonGoals() const {
    NOT_BUILT_YET("");
    return 0;
}
bool Scenario::MeasureGoals() {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
