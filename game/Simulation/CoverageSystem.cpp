#include "game/Simulation/CoverageSystem.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

float CoverageSystem::GetCoverageForType(CoverageTypeEnum) {
    NOT_BUILT_YET("the reach of services: the whole park");
    return 1;
}

}  // namespace Kelvane::Orvo
