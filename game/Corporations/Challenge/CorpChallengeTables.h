#pragma once
#include <cstdint>
#include <string>

#include "engine/core/DateTime.h"
#include "engine/records/Reflect.h"
#include "game/Corporations/Challenge/CorpChallengeTypes.h"
#include "game/Missions/MissionTables.h"
#include "game/Player/Reward.h"

// What designers write of the corporations' challenges.
namespace Kelvane::Orvo {

// A challenge. Each of its days begins at midnight of game time. Where two overlap, the later row counts.
struct CorpChallengeElement {
    REFLECTED;
    std::string challengeId;                          // names the files of its park too
    std::string startDate, softEndDate, hardEndDate;  // "dd/MM/yyyy"
    int32_t numGeneratedDailyMissions = 0, numGeneratedEventMissions = 0;
    int32_t ticketsRequiredToRefresh = 0;       // for other missions of the day
    int32_t minimalContributionForRewards = 0;  // stars that a member has given before any reward is open
    int32_t adRewardCooldownInMinutes = 0;
    uint64_t adStarAmountReward = 0;

    // The three days as they were read. A challenge with one that can't be read never comes, and is logged.
    engine::DateTime start, softEnd, hardEnd;
    void AfterRead();
};

// A mission of a challenge. It pays stars, and nothing else. There are two tables of them: "CorpChallengeDailyMissions" and
// "CorpChallengeEventMissions".
struct CorpChallengeMissionTable : MissionTable {
    REFLECTED;
    int32_t corpChallengeCurrencyAmount = 0;  // the stars
};

// A building of a challenge's park, and the stars of the corporation at which its construction begins and ends.
struct CorpChallengeProgressionData {
    REFLECTED;
    std::string challengeId;
    int32_t parkEntityId = 0, entityInstanceId = 0;  // the card, and which of its buildings
    int32_t startConstructionAtCurrencyValue = 0, endConstructionAtCurrencyValue = 0;
    int32_t peepCountValue = 0;  // the guests that it brings
};

// A reward on the corporation's way. Those of one challenge stand in the order of their stars.
struct CorpChallengeMilestone {
    REFLECTED;
    std::string eventId;  // the challenge
    int32_t milestoneId = 0, milestoneValue = 0, rewardId = 0;

    std::string Name() const { return std::to_string(milestoneId); }  // in records
    bool IsReachedBy(uint64_t stars) const { return milestoneValue <= 0 || stars >= static_cast<uint64_t>(milestoneValue); }
};

// What a milestone brings. Who has no second track leaves its kind at None: then nobody sees one.
struct CorpChallengeRewards {
    REFLECTED;
    int32_t id = 0;
    RewardEnum type{};
    int32_t rewardAmount = 0;
    std::string rewardId, rewardBgImg, rewardFgImg;  // the first names a pack
    RewardEnum paidTrackType{};
    int32_t paidTrackAmount = 0;
    std::string paidTrackRewardId, paidTrackRewardBgImg, paidTrackRewardFgImg;

    RewardEnum GetType(RewardTrack track) const { return track == RewardTrack::Paid ? paidTrackType : type; }
    int32_t GetIntAmount(RewardTrack track) const { return track == RewardTrack::Paid ? paidTrackAmount : rewardAmount; }
    const std::string& GetRewardId(RewardTrack track) const { return track == RewardTrack::Paid ? paidTrackRewardId : rewardId; }
    Reward GetReward(RewardTrack track) const { return Reward::Of(GetType(track), GetIntAmount(track), GetRewardId(track)); }
    const std::string& GetPicture(RewardTrack track) const { return track == RewardTrack::Paid ? paidTrackRewardFgImg : rewardFgImg; }
};

// The campaigns: minutes, and the share of a mission's stars that comes on top.
struct CorpChallengeMarketingCampaignData {
    REFLECTED;
    int32_t freeTimer = 0, paidTimer = 0, premiumTimer = 0;
    float freeStarBoost = 0, paidStarBoost = 0, premiumStarBoost = 0;
    float paidPrice = 0;  // tickets

    int32_t GetMinutes(CorpChallengeMarketingState campaign) const;
    float GetStarBoost(CorpChallengeMarketingState campaign) const;
};

}  // namespace Kelvane::Orvo
