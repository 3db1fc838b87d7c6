/*
 * Reads the rows that describe the tabs of the achievements' list and turns a tab's enum value
 * into its translated name.
 */
#include "game/Achievements/AchievementFilter.h"

#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"

REFLECT(Kelvane::Orvo::AchievementFilter, filter, isActive, displayName)
REFLECT_ROW(Kelvane::Orvo::AchievementFilter, .table = "AchievementFilter")

namespace Kelvane::Orvo {

std::string GetStringForAchievementFilter(AchievementFilterEnum filter) {
    const auto rows = SystemManager::Instance()->StaticGameDataProvider().GetInstances<AchievementFilter>();
    // The first row that matches wins, whether or not it is active.
    for (const AchievementFilter& row : rows)
        if (row.filter == filter) return Localized(row.displayName);
    return {};
}

}  // namespace Kelvane::Orvo
