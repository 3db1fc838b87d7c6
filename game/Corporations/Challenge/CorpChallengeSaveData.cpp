#include "game/Corporations/Challenge/CorpChallengeSaveData.h"

#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::CorpChallengeSaveData, corpChallengeId, groupId, starsContributed, claimedRewardsId, claimedPaidTrackRewardsId,
        lastSeasonalAdClaimTime, currentMarketingState, marketingCampaignStartDateTime)

namespace Kelvane::Orvo {

std::string CorpChallengeSaveData::SAVE_PATH() const { return FILENAME_CORPCHALLENGE; }

}  // namespace Kelvane::Orvo
