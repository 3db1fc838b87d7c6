/*
 * Binds the rows of the challenge tables to their fields and table names, and turns the days of a
 * challenge from text into times once a row is read. The service's choice of the current challenge
 * rests on those times. The campaign's getters pick a column by the campaign's kind.
 */
#include "game/Corporations/Challenge/CorpChallengeTables.h"

#include "game/Core/DebugTools.h"
#include "game/Core/Time/DateUtils.h"

namespace Kelvane::Orvo {

// The row types below name their table, except CorpChallengeMissionTable: its rows stand in two
// tables, so one name would not do.
REFLECT(CorpChallengeElement, challengeId, startDate, softEndDate, hardEndDate, numGeneratedDailyMissions, numGeneratedEventMissions,
        ticketsRequiredToRefresh, minimalContributionForRewards, adRewardCooldownInMinutes, adStarAmountReward)
REFLECT_ROW(CorpChallengeElement, .table = "CorpChallenge")
REFLECT(CorpChallengeMissionTable, corpChallengeCurrencyAmount)
REFLECT_BASE(CorpChallengeMissionTable, MissionTable)
REFLECT(CorpChallengeProgressionData, challengeId, parkEntityId, entityInstanceId, startConstructionAtCurrencyValue,
        endConstructionAtCurrencyValue, peepCountValue)
REFLECT_ROW(CorpChallengeProgressionData, .table = "ChallengeProgression")
REFLECT(CorpChallengeMilestone, eventId, milestoneId, milestoneValue, rewardId)
REFLECT_ROW(CorpChallengeMilestone, .table = "CorpChallengeMilestones")
REFLECT(CorpChallengeRewards, id, type, rewardAmount, rewardId, rewardBgImg, rewardFgImg, paidTrackType, paidTrackAmount, paidTrackRewardId,
        paidTrackRewardBgImg, paidTrackRewardFgImg)
REFLECT_ROW(CorpChallengeRewards, .table = "CorpChallengeRewards")
REFLECT(CorpChallengeMarketingCampaignData, freeTimer, paidTimer, premiumTimer, freeStarBoost, paidStarBoost, premiumStarBoost, paidPrice)
REFLECT_ROW(CorpChallengeMarketingCampaignData, .table = "CorpChallengeMarketingCampaignData", .zeroWhenMissing = true)

void CorpChallengeElement::AfterRead() {
    // Cleared first, so that after a failure all three are equal and no moment lies between start
    // and hardEnd. One bad day is enough: even if the other two can be read, none of them is
    // stored.
    start = softEnd = hardEnd = {};
    const auto first = DateUtils::StringToDate(startDate), soft = DateUtils::StringToDate(softEndDate),
               hard = DateUtils::StringToDate(hardEndDate);
    if (!first || !soft || !hard) return DebugTools::LogError("The challenge {0} has a day that can't be read", challengeId);
    start = *first;
    softEnd = *soft;
    hardEnd = *hard;
}

int32_t CorpChallengeMarketingCampaignData::GetMinutes(CorpChallengeMarketingState campaign) const {
    using enum CorpChallengeMarketingState;
    // None, like a value outside the enum, gives 0 minutes.
    return campaign == Free ? freeTimer : campaign == Paid ? paidTimer : campaign == Premium ? premiumTimer : 0;
}
float CorpChallengeMarketingCampaignData::GetStarBoost(CorpChallengeMarketingState campaign) const {
    using enum CorpChallengeMarketingState;
    // Without a campaign the share is 0, which adds nothing to a mission's stars.
    return campaign == Free ? freeStarBoost : campaign == Paid ? paidStarBoost : campaign == Premium ? premiumStarBoost : 0;
}

}  // namespace Kelvane::Orvo
