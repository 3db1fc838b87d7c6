#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

class BasicBrick;
class ParkEntity;

// What a building earns, with all that boosts it: its card, its neighbours and the running campaign. Boosts are ratios. Tills are filled by
// the same rule.
class RevenueCalculator {
public:
    static int32_t GetHourlyRevenue(const BasicBrick& basicBrick, float currentPrice);
    static float GetHelp(const ParkEntity& entity);  // what its card and neighbours multiply it by
    static float GetQuintoraLegendaryBoostValue(const ParkEntity& entity);
    static float GetRevenueBoostValue(const ParkEntity& entity);
};

}  // namespace Kelvane::Orvo
