#include "game/Park/GlobalStatsManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

GlobalStatsManager* GlobalStatsManager::Instance() {
    NOT_BUILT_YET("the experts' bonuses for the whole park: there are none");
    return nullptr;
}
int32_t GlobalStatsManager::ApplyGlobalExpertModification(int32_t statValue, StatEnum) const { return statValue; }

}  // namespace Kelvane::Orvo
