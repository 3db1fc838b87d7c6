#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/Corporations/Challenge/CorpChallengeTypes.h"
#include "game/Player/OwedRewards.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class CorpChallengeService;

// A challenge that is over, while it still owes the player gifts.
struct EndedCorpChallenge {
    REFLECTED;
    std::string challengeId, groupId;
    OwedRewards gifts;                      // by the milestones' ids
    bool hasGivenShare = false;             // so that all gifts are open, also those that the others have reached meanwhile
    std::vector<int32_t> claimedRewardsId;  // in the gifts too, as older versions know them
};

// What the player did in the challenge between corporations.
struct CorpChallengeSaveData final : SaveData<Whose::Player, CorpChallengeService, CorpChallengeSaveData> {
    REFLECTED;
    std::string corpChallengeId, groupId;
    uint64_t starsContributed = 0;
    uint64_t starsUnderWay = 0;                                        // sent to the corporation, and no answer has come
    std::vector<int32_t> claimedRewardsId, claimedPaidTrackRewardsId;  // the first are in the gifts too, as older versions know them
    std::string lastSeasonalAdClaimTime;
    CorpChallengeMarketingState currentMarketingState{};
    std::string marketingCampaignStartDateTime;
    std::vector<EndedCorpChallenge> endedChallenges;
    std::string challengeEnd;  // its hard end, "dd/MM/yyyy HH:mm:ss"
    OwedRewards gifts;         // by the milestones' ids
    bool hasGivenShare = false;

    std::string SAVE_PATH() const override;
    CorpChallengeSaveData& CompileSaveData(CorpChallengeService& service);
};

}  // namespace Kelvane::Orvo
