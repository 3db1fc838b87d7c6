#include "game/Simulation/SimulationManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

int32_t SimulationManager::GetPeepsSatisfaction() {
    NOT_BUILT_YET("the simulation: all guests are content");
    return 100;
}

}  // namespace Kelvane::Orvo
