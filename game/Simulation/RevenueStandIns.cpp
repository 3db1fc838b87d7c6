// Delete this file when RevenueCalculator and PresimCalculator get their bodies.
#include "game/Core/NotBuiltYet.h"
#include "game/Simulation/PresimCalculator.h"
#include "game/Simulation/RevenueCalculator.h"

namespace Kelvane::Orvo {

int32_t RevenueCalculator::GetHourlyRevenue(const BasicBrick&, float) {
    NOT_BUILT_YET("revenue: every ride earns the same");
    return 120;
}
float RevenueCalculator::GetQuintoraLegendaryBoostValue(const ParkEntity&) { return 0; }
float RevenueCalculator::GetRevenueBoostValue(const ParkEntity&) { return 0; }
bool PresimCalculator::IsValidForPeepLoad(const ParkEntity&) { return true; }

}  // namespace Kelvane::Orvo
