#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Achievements/AchievementManagerTypes.h"

namespace Kelvane::Orvo {

// An achievement as its designer wrote it. Medals have up to three tiers, whose names differ only in the last character: 1, 2 or 3.
struct AchievementData {
    REFLECTED;
    std::string uniqueId;  // the designers' own
    bool isIn = false, isObsolete = false;
    std::string assetName;  // its id, also of its statue's card
    AchievementFilterEnum filter{};
    std::string titleLoc, objectiveLoc;  // the second with {0} for the amount, or for the value if there is one; then {1} may be that
    bool isTier = false;
    int32_t tierNumber = 0;
    int32_t amount = 0;  // so much is to be reached. For collections the game counts it itself
    int32_t value = 0;   // what each coaster or ride must have to count
    bool isPercentage = false;
    AchievementGoalEnum achievementGoal{};
    int32_t ticketReward = 0;
    bool visible = false;  // also before it is reached
    std::string packID;    // in place of a statue
    int32_t levelUnlock = 0;

    bool IsActive() const { return isIn && !isObsolete; }
};

}  // namespace Kelvane::Orvo
