#include "game/Scenario/Scenario.h"

#include "game/Core/TimeManager.h"

namespace Kelvane::Orvo {

std::optional<double> Scenario::DaysSinceStart() const {
    if (!startTime) return {};
    return (TimeManager::Instance().GetDateTime() - *startTime).TotalDays();
}

}  // namespace Kelvane::Orvo
