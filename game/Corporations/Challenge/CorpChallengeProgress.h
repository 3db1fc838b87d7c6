#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "engine/core/Reply.h"
#include "game/Core/Start/Manager.h"
#include "game/Corporations/Challenge/CorpChallengeTables.h"
#include "game/GameDatabase/TableRows.h"
#include "game/Player/OwedRewards.h"
#include "game/UI/Widgets/MilestoneBar.h"

namespace Kelvane::Orvo {

struct CorpChallengeSaveData;
struct EndedCorpChallenge;

// What a member has given to the corporation in a challenge.
struct CorpChallengeEventParticipantData {
    REFLECTED;
    std::string playerId, playerName;
    uint64_t starsContributed = 0;
};

// The way of the player's corporation through the challenge: the stars of all members, the player's share of them, and the rewards that
// they reach.
class CorpChallengeProgress final : public engine::Object, public Manager<CorpChallengeProgress, Lifetime::Login> {
public:
    // ---- The service's side
    void Load(const CorpChallengeSaveData* record);  // or none
    // The player takes part in another challenge, or for another corporation; none: in no challenge any more. What was not given until then
    // is lost, and rewards stay claimed as long as the challenge is the same.
    void Begin(const std::string& challengeId, const std::string& groupId);
    EndedCorpChallenge End();  // it is over: what it owes is taken out
    void WriteTo(CorpChallengeSaveData& record) const;

    // ---- Stars. What the player earns lies in the wallet until they give it to the corporation.
    uint64_t GetTotal() const { return total; }              // of all members, as the backend last said
    uint64_t GetContributed() const { return contributed; }  // by the player
    // Who has given how much, the most first. The total follows from it, and so do the buildings and the numbers on the HUD.
    using Participants = std::vector<CorpChallengeEventParticipantData>;
    void AskParticipants(engine::Reply<const Participants&, const std::string&> reply = {});
    // The same of any challenge; nothing follows from it.
    void AskParticipants(const std::string& group, const std::string& challenge,
                         engine::Reply<const Participants&, const std::string&> reply);
    // Gives all that lies in the wallet. Once the corporation has it, the total is as new as can be. One at a time. Whichever answer is
    // lost, no star counts twice.
    void Contribute(engine::Reply<void, const std::string&> reply);
    bool IsContributing() const { return isContributing; }
    engine::CallbackList<> onTotalChanged;  // but not by the player's own stars: who lets them be given shows that

    // ---- Rewards
    const std::vector<CorpChallengeMilestone>& Milestones() const { return milestones; }  // of this challenge
    static std::vector<CorpChallengeMilestone> ReadMilestones(const std::string& challengeId);
    const CorpChallengeRewards* GetRow(const CorpChallengeMilestone& milestone) const;   // of its rewards, or none
    Reward GetReward(const CorpChallengeMilestone& milestone, RewardTrack track) const;  // as it was promised, or would be now
    MilestoneReward::State GetRewardState(const CorpChallengeMilestone& milestone, RewardTrack track) const;
    // With its ceremony. False for one that can't be claimed; then the text says why.
    bool Claim(const CorpChallengeMilestone& milestone, RewardTrack track);
    std::string WhyNotClaim(const CorpChallengeMilestone& milestone, RewardTrack track) const;  // in the player's language
    static std::string GetTextOfMissing(int32_t stars);                                         // too few for the gifts
    bool IsReached(const CorpChallengeMilestone& milestone) const;                              // by the stars of all
    int32_t GetUnclaimedRewardsCount() const;                                                   // that can be claimed now
    int32_t GetStarsMissingForRewards() const;  // that the player has yet to give before any of them is open
    engine::CallbackList<> onRewardClaimed;

    // ---- Stars for a video
    bool CanWatchAd() const;
    engine::DateTime GetNextAdTime() const;
    void GiveAdReward();  // the next one has to wait from now on

private:
    void Learn(const Participants& participants);
    std::vector<int32_t> GetClaimedIds() const;  // of the gifts' rewards, by which older versions know them
    void NoteReached();                          // what is open stays so, whatever is asked for tomorrow
    void Send(engine::Reply<void, const std::string&> reply);
    void Book();  // what was under way has arrived: it leaves the wallet

    std::string challengeId, groupId;
    uint64_t total = 0, contributed = 0;
    // Sent, and no answer has come: they are still in the wallet. The next list of participants tells whether they have arrived.
    uint64_t underWay = 0;
    bool isContributing = false;
    uint32_t arrivals = 0;       // a list that was asked for before the last one lacks stars
    bool hasGivenShare = false;  // which opens the gifts
    OwedRewards gifts;           // by the milestones' ids
    std::vector<int32_t> claimedPaidTrackRewardsId;
    engine::DateTime lastAdTime;
    std::vector<CorpChallengeMilestone> milestones;
    TableRows<CorpChallengeRewards> rewards;
};

}  // namespace Kelvane::Orvo
