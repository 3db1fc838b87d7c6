#include "game/Corporations/Challenge/CorpChallengeSaveData.h"

#include "game/Core/NotBuiltYet.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::CorpChallengeSaveData, corpChallengeId, groupId, starsContributed, starsUnderWay, claimedRewardsId,
        claimedPaidTrackRewardsId, lastSeasonalAdClaimTime, currentMarketingState, marketingCampaignStartDateTime)

namespace Kelvane::Orvo {

std::string CorpChallengeSaveData::SAVE_PATH() const { return FILENAME_CORPCHALLENGE; }

CorpChallengeSaveData& CorpChallengeSaveData::CompileSaveData(CorpChallengeService&) {
    NOT_BUILT_YET("");
    static CorpChallengeSaveData none;
    return none;
}

}  // namespace Kelvane::Orvo
