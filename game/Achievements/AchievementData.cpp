/*
 * Binds the fields of an achievement to the rows of the Achievement table, which are keyed by
 * assetName.
 */
#include "game/Achievements/AchievementData.h"

REFLECT(Kelvane::Orvo::AchievementData, uniqueId, isIn, isObsolete, assetName, filter, titleLoc, objectiveLoc, isTier, tierNumber, amount,
        value, isPercentage, achievementGoal, ticketReward, visible, packID, levelUnlock)
REFLECT_ROW(Kelvane::Orvo::AchievementData, .table = "Achievement", .mainKey = "assetName")
