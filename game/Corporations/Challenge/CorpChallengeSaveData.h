#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/Corporations/CorporationTypes.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class CorpChallengeService;

// What the player did in the challenge between corporations.
struct CorpChallengeSaveData final : SaveData<CorpChallengeService, CorpChallengeSaveData> {
    REFLECTED;
    std::string corpChallengeId, groupId;
    uint64_t starsContributed = 0;
    std::vector<int32_t> claimedRewardsId, claimedPaidTrackRewardsId;
    std::string lastSeasonalAdClaimTime;
    CorpChallengeMarketingState currentMarketingState{};
    std::string marketingCampaignStartDateTime;

    std::string SAVE_PATH() const override;
    CorpChallengeSaveData& CompileSaveData(CorpChallengeService& service);
};

}  // namespace Kelvane::Orvo
