#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The tuning values of the simulation.
class SimulationParameters {
public:
    static constexpr float GetInternetConnectionCheckTimeInMinutes() { return 2; }
    static float GetVIPDurabilityBonus();  // 0 for others
    // The last band of the guests' satisfaction whose threshold the value reaches; the first one for all below.
    static int32_t GetPeepOverallSatisfactionIndex(float satisfaction);
    static float GetVIPWaterParkLegendaryDiscount();  // the factor on prices; 1 for others and elsewhere
};

}  // namespace Kelvane::Orvo
