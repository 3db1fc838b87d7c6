#include "game/Park/Entities/ParkEntityNamingManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void ParkEntityNamingManager::InitializeFromDatabase(const std::vector<std::string>&) {
    NOT_BUILT_YET("the numbers in the names of entities");
}

}  // namespace Kelvane::Orvo
