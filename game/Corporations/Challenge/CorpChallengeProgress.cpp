#include "game/Corporations/Challenge/CorpChallengeProgress.h"

#include <algorithm>
#include <numeric>

#include "engine/records/Json.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/CloudFunction.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/Challenge/CorpChallengeEntityProgression.h"
#include "game/Corporations/Challenge/CorpChallengeMarketingCampaign.h"
#include "game/Corporations/Challenge/CorpChallengeMissionManager.h"
#include "game/Corporations/Challenge/CorpChallengeSaveData.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/Corporations/CorporationManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Park/ParkManager.h"
#include "game/Player/Wallet.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeEventParticipantData, playerId, playerName, starsContributed)

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 6, [](SystemManager&) { CorpChallengeProgress::Create(); });

int32_t CorpChallengeProgress::GetUnclaimedRewardsCount() const {
    NOT_BUILT_YET("the rewards of challenges: there are none");
    return 0;
}

void CorpChallengeProgress::Load(const CorpChallengeSaveData*) { NOT_BUILT_YET(""); }

using Stars = CurrencyTypeEnum;

// ---- The stars

void CorpChallengeProgress::Begin(const std::string& newChallenge, const std::string& newGroup) {
    Wallet& wallet = *Wallet::Instance();
    if (!groupId.empty()) wallet.Buy({{Stars::CorpChallengeStar, wallet.GetCorpChallengeCurrency()}}, [] {});  // for nothing: they were for it
    if (!newChallenge.empty() && newChallenge != challengeId) {  // who only leaves the corporation may come back for the same one
        challengeId = newChallenge;
        claimedRewardsId.clear();
        claimedPaidTrackRewardsId.clear();
    }
    groupId = newGroup;
    total = contributed = underWay = 0;
    milestones.clear();
    for (const auto& row : SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<CorpChallengeMilestone>())
        if (row.eventId == challengeId) milestones.push_back(row);
    if (!groupId.empty()) AskParticipants();
}

static std::string Arguments(const std::string& groupId, const std::string& challengeId, std::optional<uint64_t> stars = {}) {
    engine::JsonMap arguments{{"groupId", groupId}, {"eventId", challengeId}};
    if (stars) arguments["starContribution"] = *stars;
    return engine::WriteJson(arguments);
}

// The function's own complaint, or empty.
static std::string FindError(const std::string& answer) {
    const auto json = engine::ParseJson(answer);
    const engine::Json* const error = json ? engine::Find(*json, "Error") : nullptr;
    return error ? engine::WriteJson(*error) : "";
}

void CorpChallengeProgress::AskParticipants(engine::Reply<const Participants&, const std::string&> reply) {
    const auto read = [this, reply, group = groupId](const std::string& answer) {
        if (const std::string error = FindError(answer); !error.empty()) return reply.Fail(error);
        if (group != groupId) return reply.Fail(std::string("the player has another corporation now"));
        Participants participants;
        const auto json = engine::ParseJson(answer);
        const engine::Json* const data = json ? engine::Find(*json, "Data") : nullptr;
        const engine::Json* const byId = data ? engine::Find(*data, "participantDataById") : nullptr;
        if (byId && byId->is_object())
            for (const auto& [id, value] : byId->as_object())
                if (CorpChallengeEventParticipantData one; engine::ReadRecord(engine::WriteJson(value), one)) participants.push_back(one);
        std::ranges::stable_sort(participants, std::ranges::greater(), &CorpChallengeEventParticipantData::starsContributed);
        Learn(participants);
        reply.Succeed(participants);
    };
    CloudFunction::Call("GetCorpChallengeEventData", Arguments(groupId, challengeId),
                        {{this, read}, {this, [reply](const std::string& reason) { reply.Fail(reason); }}},
                        CloudScriptRevision::CorpChallengeRevision());
}

void CorpChallengeProgress::Learn(const Participants& participants) {
    const std::string player = SocialPlatformsManager::GetPlayerPlayfabId();
    const auto own = std::ranges::find(participants, player, &CorpChallengeEventParticipantData::playerId);
    const uint64_t known = own == participants.end() ? 0 : own->starsContributed;
    if (underWay > 0 && known >= contributed + underWay) Book();  // they have arrived, only the answer was lost
    underWay = 0;
    contributed = known;
    const uint64_t newTotal = std::transform_reduce(participants.begin(), participants.end(), uint64_t{0}, std::plus(),
                                                    [](const auto& participant) { return participant.starsContributed; });
    if (std::exchange(total, newTotal) != newTotal && !isContributing) onTotalChanged();
    CorpChallengeService::Instance()->Save();
}

// First it asks what the corporation has of the player: another device may have given some, and an answer may have been lost.
void CorpChallengeProgress::Contribute(engine::Reply<void, const std::string&> reply) {
    if (isContributing || !CorpChallengeService::Instance()->IsEarning()) return reply.Fail(std::string("not now"));
    isContributing = true;
    const engine::Reply<void, const std::string&> end{{this,
                                                       [this, reply] {
                                                           isContributing = false;
                                                           reply.Succeed();
                                                       }},
                                                      {this, [this, reply](const std::string& reason) {
                                                           isContributing = false;
                                                           DebugTools::LogError("No stars were contributed: {0}", reason);
                                                           reply.Fail(reason);
                                                       }}};
    AskParticipants(
        {{this, [this, end](const Participants&) { Send(end); }}, {this, [end](const std::string& reason) { end.Fail(reason); }}});
}

void CorpChallengeProgress::Send(engine::Reply<void, const std::string&> reply) {
    underWay = Wallet::Instance()->GetCorpChallengeCurrency();
    if (underWay == 0) return reply.Succeed();  // all of it had arrived before
    CorpChallengeService::Instance()->Save();   // so that it is also known after the game was closed
    const auto onSent = [this, reply, group = groupId](const std::string& answer) {
        if (const std::string error = FindError(answer); !error.empty()) return reply.Fail(error);
        if (group != groupId) return reply.Fail(std::string("the player has another corporation now"));
        AnalyticsWrapper::SendEvent("corpChallengeStarsContribution", {{"corpID", groupId}, {"corpChallengeStarContribution", underWay}});
        Book();
        // The total of all: without it the player's own stars count at least.
        AskParticipants(
            {{this, [reply](const Participants&) { reply.Succeed(); }}, {this, [reply](const std::string&) { reply.Succeed(); }}});
    };
    CloudFunction::Call("UpdateMemberStarContribution", Arguments(groupId, challengeId, contributed + underWay),
                        {{this, onSent}, {this, [reply](const std::string& reason) { reply.Fail(reason); }}},
                        CloudScriptRevision::CorpChallengeRevision());
}

void CorpChallengeProgress::Book() {
    const uint64_t stars = std::exchange(underWay, 0);
    Wallet& wallet = *Wallet::Instance();
    wallet.Buy({{Stars::CorpChallengeStar, std::min(stars, wallet.GetCorpChallengeCurrency())}}, [&] {
        contributed += stars;
        total += stars;
        CorpChallengeService::Instance()->Save();
    });
}

void CorpChallengeProgress::WriteTo(CorpChallengeSaveData&) const { NOT_BUILT_YET(""); }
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
}  // namespace Kelvane::Orvo
