#pragma once
#include "game/Simulation/SimulationTypes.h"

namespace Kelvane::Orvo {

// Which part of the park each service reaches.
class CoverageSystem {
public:
    static float GetCoverageForType(CoverageTypeEnum type);  // 0 to 1
};

}  // namespace Kelvane::Orvo
