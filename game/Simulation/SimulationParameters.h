#pragma once

namespace Kelvane::Orvo {

// The tuning values of the simulation.
class SimulationParameters {
public:
    static constexpr float GetInternetConnectionCheckTimeInMinutes() { return 2; }
    static float GetVIPDurabilityBonus();             // 0 for others
    static float GetVIPWaterParkLegendaryDiscount();  // the factor on prices; 1 for others and elsewhere
};

}  // namespace Kelvane::Orvo
