#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The guests' day in numbers.
class SimulationManager {
public:
    static int32_t GetPeepsSatisfaction();  // 0 to 100
};

}  // namespace Kelvane::Orvo
