#pragma once

namespace Kelvane::Orvo {

// The tuning values of the simulation.
class SimulationParameters {
public:
    static constexpr float GetInternetConnectionCheckTimeInMinutes() { return 2; }
};

}  // namespace Kelvane::Orvo
