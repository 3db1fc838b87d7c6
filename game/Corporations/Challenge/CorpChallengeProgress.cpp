#include "game/Corporations/Challenge/CorpChallengeProgress.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeEventParticipantData, playerId, playerName, starsContributed)

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 6, [](SystemManager&) { CorpChallengeProgress::Create(); });

int32_t CorpChallengeProgress::GetUnclaimedRewardsCount() const {
    NOT_BUILT_YET("the rewards of challenges: there are none");
    return 0;
}

void CorpChallengeProgress::Load(const CorpChallengeSaveData*) { NOT_BUILT_YET(""); }
void CorpChallengeProgress::Begin(const std::string&, const std::string&) { NOT_BUILT_YET(""); }
void CorpChallengeProgress::WriteTo(CorpChallengeSaveData&) const { NOT_BUILT_YET(""); }
void CorpChallengeProgress::AskParticipants(engine::Reply<const Participants&, const std::string&>) { NOT_BUILT_YET(""); }
void CorpChallengeProgress::Contribute(engine::Reply<void, const std::string&>) { NOT_BUILT_YET(""); }
const CorpChallengeRewards* CorpChallengeProgress::GetReward(const CorpChallengeMilestone&) const {
    NOT_BUILT_YET("");
    return nullptr;
}
MilestoneReward::State CorpChallengeProgress::GetRewardState(const CorpChallengeMilestone&, RewardTrack) const {
    NOT_BUILT_YET("");
    return {};
}
bool CorpChallengeProgress::Claim(const CorpChallengeMilestone&, RewardTrack) {
    NOT_BUILT_YET("");
    return false;
}
std::string CorpChallengeProgress::WhyNotClaim(const CorpChallengeMilestone&, RewardTrack) const {
    NOT_BUILT_YET("");
    return {};
}
int32_t CorpChallengeProgress::GetStarsMissingForRewards() const {
    NOT_BUILT_YET("");
    return 0;
}
bool CorpChallengeProgress::CanWatchAd() const {
    NOT_BUILT_YET("");
    return false;
}
engine::DateTime CorpChallengeProgress::GetNextAdTime() const {
    NOT_BUILT_YET("");
    return {};
}
void CorpChallengeProgress::GiveAdReward() { NOT_BUILT_YET(""); }
void CorpChallengeProgress::Learn(const Participants&) { NOT_BUILT_YET(""); }
void CorpChallengeProgress::Send(engine::Reply<void, const std::string&>) { NOT_BUILT_YET(""); }
void CorpChallengeProgress::Book() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
