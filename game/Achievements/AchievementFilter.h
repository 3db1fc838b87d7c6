#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Achievements/AchievementManagerTypes.h"

namespace Kelvane::Orvo {

// A tab of the achievements' list. The name is a localization key.
struct AchievementFilter {
    REFLECTED;
    AchievementFilterEnum filter{};
    bool isActive = false;  // shown
    std::string displayName;
};

// The tab's name in the player's language; empty for one without a row.
std::string GetStringForAchievementFilter(AchievementFilterEnum filter);

}  // namespace Kelvane::Orvo
