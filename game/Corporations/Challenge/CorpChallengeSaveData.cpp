/*
 * Gathers the player's challenge state into one record and names the file that holds it. The
 * service puts in the corporation and the hard end, then progress, campaign and leftovers each
 * write their own part into the same object.
 */
#include "game/Corporations/Challenge/CorpChallengeSaveData.h"

#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Corporations/Challenge/CorpChallengeLeftovers.h"
#include "game/Corporations/Challenge/CorpChallengeMarketingCampaign.h"
#include "game/Corporations/Challenge/CorpChallengeProgress.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::EndedCorpChallenge, challengeId, groupId, claimedRewardsId, gifts, hasGivenShare)
REFLECT(Kelvane::Orvo::CorpChallengeSaveData, corpChallengeId, groupId, starsContributed, starsUnderWay, claimedRewardsId,
        claimedPaidTrackRewardsId, lastSeasonalAdClaimTime, currentMarketingState, marketingCampaignStartDateTime, endedChallenges,
        challengeEnd, gifts, hasGivenShare)

namespace Kelvane::Orvo {

std::string CorpChallengeSaveData::SAVE_PATH() const { return FILENAME_CORPCHALLENGE; }

CorpChallengeSaveData& CorpChallengeSaveData::CompileSaveData(CorpChallengeService& service) {
    groupId = service.groupId;
    // Kept beside the ids so that after a restart the service can still tell whether the challenge
    // is over, even when its row has gone from the table.
    challengeEnd = JsonUtilityX::DateTime2String(service.hardEnd);
    CorpChallengeProgress::Instance()->WriteTo(*this);
    CorpChallengeMarketingCampaign::Instance()->WriteTo(*this);
    CorpChallengeLeftovers::Instance()->WriteTo(*this);
    return *this;
}

}  // namespace Kelvane::Orvo
