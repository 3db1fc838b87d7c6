#include "game/Park/GlobalStatsManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

int32_t GlobalStatsManager::ApplyGlobalExpertModification(int32_t statValue, StatEnum) const {
    NOT_BUILT_YET("the experts' bonuses for the whole park: there are none");
    return statValue;
}

}  // namespace Kelvane::Orvo
