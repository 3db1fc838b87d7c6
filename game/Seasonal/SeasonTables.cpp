/*
 * Ties the row types of the seasons to their tables and turns lists written as text into typed
 * ones. The table's name can differ from the type's: SeasonObjective reads "Objective". The
 * AfterRead methods work on fields that are already filled, and start from an empty list so that a
 * second reading adds nothing twice.
 */
#include "game/Seasonal/SeasonTables.h"

#include "engine/core/Numbers.h"
#include "game/Core/DebugTools.h"

namespace Kelvane::Orvo {

REFLECT(SeasonCalendarData, eventID, season, firstActiveDay, endDate, canTrigger, nameLocId, visibleInEventCalendar, popupName)
REFLECT_ROW(SeasonCalendarData, .table = "SeasonCalendar", .zeroWhenMissing = true)
REFLECT(SeasonalMilestoneRewardsData, milestoneValue, objectiveID, stringRewardsID, eventID)
REFLECT_ROW(SeasonalMilestoneRewardsData, .table = "SeasonalMilestoneRewards")
REFLECT(SeasonObjective, id, type, amount)
REFLECT_ROW(SeasonObjective, .table = "Objective")
REFLECT(SeasonReward, id, type, intAmount, stringValue, rewardBgImg, rewardFgImg, seasonPassType, seasonPassIntAmount,
        seasonPassStringValue, seasonPassRewardBgImg, seasonPassRewardFgImg)
REFLECT_ROW(SeasonReward, .table = "Reward", .zeroWhenMissing = true)
REFLECT(SeasonalAdData, season, cooldownInMinutes, rewardPackID)
REFLECT_ROW(SeasonalAdData, .table = "SeasonalAd", .zeroWhenMissing = true)
REFLECT(SeasonalCardsWeightPercentageData, season, percentageTakenFromRegularCards)
REFLECT_ROW(SeasonalCardsWeightPercentageData, .table = "SeasonalCardsWeightPercentage", .zeroWhenMissing = true)
REFLECT(OutOfSeasonCardDropData, activityPeriods, dropRate, season1, season2, season3)
REFLECT_ROW(OutOfSeasonCardDropData, .table = "OutOfSeasonCardDrop")

void SeasonalMilestoneRewardsData::AfterRead() {
    rewardsID.clear();
    if (DateUtils::TryParseList(stringRewardsID, rewardsID, &engine::ParseNumber<int32_t>)) return;
    DebugTools::LogError("Failed to parse rewardsID for milestone {0}", milestoneValue);
    // What was read before the bad entry is dropped as well: "5,x,7" leaves a milestone with no
    // rewards, not with some of them.
    rewardsID.clear();
}

void OutOfSeasonCardDropData::AfterRead() {
    activeIntervals.clear();
    // All or nothing here too, but without a log: one bad period leaves the row with no active
    // interval.
    if (!DateUtils::TryParseDateIntervalList(activityPeriods, activeIntervals)) activeIntervals.clear();
}

}  // namespace Kelvane::Orvo
