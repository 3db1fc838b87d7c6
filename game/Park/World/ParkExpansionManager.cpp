#include "game/Park/World/ParkExpansionManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool ParkExpansionManager::MatchesMemoryRequirements() {
    NOT_BUILT_YET("the land of the bigger park: none has been bought");
    return true;
}

}  // namespace Kelvane::Orvo
