#include "game/Achievements/AchievementManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool AchievementManager::IsAtLastTier(const std::string&) {
    NOT_BUILT_YET("achievements: each counts as reached");
    return true;
}

}  // namespace Kelvane::Orvo
