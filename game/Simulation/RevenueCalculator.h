#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

class BasicBrick;
class ParkEntity;

// What a building earns, with all that boosts it: its card, its neighbours and the running campaign. Boosts are ratios.
class RevenueCalculator {
public:
    static int32_t GetHourlyRevenue(const BasicBrick& basicBrick, float currentPrice);
    static float GetQuintoraLegendaryBoostValue(const ParkEntity& entity);
    static float GetRevenueBoostValue(const ParkEntity& entity);
};

}  // namespace Kelvane::Orvo
