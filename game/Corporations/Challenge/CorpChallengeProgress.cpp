/*
 * Carries stars from the wallet to the backend's count, and turns the total of all members into
 * gifts that can be claimed. Contribute first fetches the participants, Learn settles with them
 * what an earlier attempt left open, Send then saves the amount as under way and uploads it, and
 * Book takes it out of the wallet. Learn and Book both call NoteReached, which records in gifts
 * what is open, and Claim pays out from there. Answers come later than questions, so they are
 * checked against the present group and challenge before they change anything here.
 */
#include "game/Corporations/Challenge/CorpChallengeProgress.h"

#include <algorithm>
#include <numeric>

#include "engine/records/Json.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/CloudFunction.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/Challenge/CorpChallengeSaveData.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/SaveManager.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeEventParticipantData, playerId, playerName, starsContributed)

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 6, [](SystemManager&) { CorpChallengeProgress::Create(); });

// ---- Its record

void CorpChallengeProgress::Load(const CorpChallengeSaveData* record) {
    // Read even without a record: Begin doesn't read them, and NoteReached needs them for a first
    // challenge too.
    rewards = SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<CorpChallengeRewards>();
    if (!record) return;
    challengeId = record->corpChallengeId;
    groupId = record->groupId;
    contributed = record->starsContributed;
    underWay = record->starsUnderWay;
    gifts = record->gifts;
    hasGivenShare = record->hasGivenShare;
    claimedPaidTrackRewardsId = record->claimedPaidTrackRewardsId;
    lastAdTime = JsonUtilityX::String2DateTime(record->lastSeasonalAdClaimTime).value_or(engine::DateTime());
    milestones = ReadMilestones(challengeId);
    // In gifts an entry without a value is a claimed one, and an entry with a value is a reward
    // still owed. So each claimed id of the record becomes an empty entry.
    if (gifts.empty())  // an older file, which knows them by their rewards
        for (const CorpChallengeMilestone& milestone : milestones)
            if (std::ranges::find(record->claimedRewardsId, milestone.rewardId) != record->claimedRewardsId.end())
                gifts[milestone.Name()] = {};
    // The total isn't in the record: it is 0 until this answer comes, and until then only gifts
    // tell what was reached.
    if (!groupId.empty()) AskParticipants();
}

void CorpChallengeProgress::WriteTo(CorpChallengeSaveData& record) const {
    record.corpChallengeId = challengeId;
    record.starsContributed = contributed;
    record.starsUnderWay = underWay;
    record.gifts = gifts;
    record.hasGivenShare = hasGivenShare;
    record.claimedRewardsId = GetClaimedIds();
    record.claimedPaidTrackRewardsId = claimedPaidTrackRewardsId;
    record.lastSeasonalAdClaimTime = JsonUtilityX::DateTime2String(lastAdTime);
}

// Goes by the milestones in today's tables: a claimed gift whose milestone is gone stays in gifts,
// but gives no id here.
std::vector<int32_t> CorpChallengeProgress::GetClaimedIds() const {
    std::vector<int32_t> ids;
    for (const CorpChallengeMilestone& milestone : milestones)
        if (gifts.IsClaimed(milestone.Name())) ids.push_back(milestone.rewardId);
    return ids;
}

// Keeps the order of the table and sorts nothing. The bar of the rewards view counts on values
// that rise from one milestone to the next.
std::vector<CorpChallengeMilestone> CorpChallengeProgress::ReadMilestones(const std::string& challengeId) {
    std::vector<CorpChallengeMilestone> found;
    for (const auto& row : SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<CorpChallengeMilestone>())
        if (row.eventId == challengeId) found.push_back(row);
    return found;
}

using Stars = CurrencyTypeEnum;

// ---- The stars

void CorpChallengeProgress::Begin(const std::string& newChallenge, const std::string& newGroup) {
    Wallet& wallet = *Wallet::Instance();
    // Buying nothing for the whole balance empties the wallet. Without a group before, the balance
    // is left alone.
    if (!groupId.empty())
        wallet.Buy({{Stars::CorpChallengeStar, wallet.GetCorpChallengeCurrency()}}, [] {});  // for nothing: they were for it
    // Leaving comes with no new challenge and keeps the old id. So after A, none, A the claimed
    // gifts are still known, while after A, none, B they are cleared.
    if (!newChallenge.empty() && newChallenge != challengeId) {  // who only leaves the corporation may come back for the same one
        challengeId = newChallenge;
        gifts.clear();
        claimedPaidTrackRewardsId.clear();
    }
    // Entries with a value are dropped, as they were reached with the former group's total, and
    // the claimed ones stay so that they can't be claimed again. Since erase gives the next entry,
    // the loop must not advance by itself then.
    for (auto gift = gifts.begin(); gift != gifts.end();) gift = gift->second ? gifts.erase(gift) : std::next(gift);  // not taken
    hasGivenShare = false;
    groupId = newGroup;
    // If an upload for the former group is still out, its answer finds other ids in Send and books
    // nothing.
    total = contributed = underWay = 0;
    milestones = ReadMilestones(challengeId);
    if (!groupId.empty()) AskParticipants();
}

// The gifts and the claimed ids are copied before TakeAll, so that the result still tells owed
// gifts from claimed ones.
EndedCorpChallenge CorpChallengeProgress::End() {
    EndedCorpChallenge ended;
    ended.challengeId = challengeId;
    ended.groupId = groupId;
    ended.gifts = gifts;
    ended.hasGivenShare = hasGivenShare;
    ended.claimedRewardsId = GetClaimedIds();
    gifts.TakeAll();
    return ended;
}

// Stars are left out when only a list is asked for. When given, they are the player's whole sum in
// the challenge, not what is added to it.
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

void CorpChallengeProgress::AskParticipants(const std::string& group, const std::string& challenge,
                                            engine::Reply<const Participants&, const std::string&> reply) {
    const auto read = [reply](const std::string& answer) {
        if (const std::string error = FindError(answer); !error.empty()) return reply.Fail(error);
        Participants participants;
        const auto json = engine::ParseJson(answer);
        const engine::Json* const data = json ? engine::Find(*json, "Data") : nullptr;
        const engine::Json* const byId = data ? engine::Find(*data, "participantDataById") : nullptr;
        // ReadRecord takes text, so each value is written out again first. An entry that can't be
        // read is left out, and the others still count.
        if (byId && byId->is_object())
            for (const auto& [id, value] : byId->as_object())
                if (CorpChallengeEventParticipantData one; engine::ReadRecord(engine::WriteJson(value), one)) participants.push_back(one);
        // Members with equally many stars keep the order in which the answer had them.
        std::ranges::stable_sort(participants, std::ranges::greater(), &CorpChallengeEventParticipantData::starsContributed);
        reply.Succeed(participants);
    };
    CloudFunction::Call("GetCorpChallengeEventData", Arguments(group, challenge),
                        {{this, read}, {this, [reply](const std::string& reason) { reply.Fail(reason); }}},
                        CloudScriptRevision::CorpChallengeRevision());
}

void CorpChallengeProgress::AskParticipants(engine::Reply<const Participants&, const std::string&> reply) {
    if (groupId.empty()) return reply.Fail(std::string("the player takes part in no challenge"));
    // The ids and the count of arrivals are copied when the question goes out, to be compared with
    // those at the time of the answer.
    const auto learn = [this, reply, group = groupId, challenge = challengeId, arrivedBefore = arrivals](const Participants& participants) {
        if (group != groupId || challenge != challengeId) return reply.Fail(std::string("the player takes part in something else now"));
        // Say the list was asked for at arrivals 3 and Book raised it to 4 meanwhile: learning the
        // list could set contributed back to the sum before those stars. The caller still gets the
        // list, but the total stays.
        if (arrivedBefore == arrivals) Learn(participants);  // else the player's last stars may be missing in it
        reply.Succeed(participants);
    };
    AskParticipants(groupId, challengeId, {{this, learn}, {this, [reply](const std::string& reason) { reply.Fail(reason); }}});
}

void CorpChallengeProgress::Learn(const Participants& participants) {
    const std::string player = SocialPlatformsManager::GetPlayerPlayfabId();
    const auto own = std::ranges::find(participants, player, &CorpChallengeEventParticipantData::playerId);
    // A player who isn't in the list has given nothing yet. With 30 contributed and 20 under way,
    // a known sum of 50 means that the 20 have arrived, and one of 30 leaves them under way and in
    // the wallet.
    const uint64_t known = own == participants.end() ? 0 : own->starsContributed;
    // They have arrived, only the answer was lost. Else they may still do so: they count as under way until the player gives again.
    if (underWay > 0 && known >= contributed + underWay) Book();
    // Has to come after Book, which adds the stars itself. In the other order 50 would be learnt
    // first and the 20 added again, which makes 70.
    contributed = known;
    const uint64_t newTotal = std::transform_reduce(participants.begin(), participants.end(), uint64_t{0}, std::plus(),
                                                    [](const auto& participant) { return participant.starsContributed; });
    // Book may have raised the total already. If it went from 100 to 120 there and the list also
    // says 120, nothing counts as changed.
    const bool isOther = std::exchange(total, newTotal) != newTotal;
    NoteReached();
    // The list that Send asks for at its end is learnt before its reply clears isContributing, so
    // it stays silent too.
    if (isOther && !isContributing) onTotalChanged();
    MainHUDView::RefreshCorpChallengeRedBadge();
    CorpChallengeService::Instance()->Save();
}

// First it asks what the corporation has of the player: another device may have given some, and an answer may have been lost.
void CorpChallengeProgress::Contribute(engine::Reply<void, const std::string&> reply) {
    // Refused through reply and not through end, which would clear the flag of the contribution
    // that is still running.
    if (isContributing || !CorpChallengeService::Instance()->IsEarning()) return reply.Fail(std::string("not now"));
    isContributing = true;
    // Both outcomes clear the flag, so each path through Send has to answer its reply. One that
    // didn't would block all later contributions.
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
    // Nothing is sent unless the list came: without it, contributed could be out of date and the
    // uploaded sum wrong.
    AskParticipants(
        {{this, [this, end](const Participants&) { Send(end); }}, {this, [end](const std::string& reason) { end.Fail(reason); }}});
}

void CorpChallengeProgress::Send(engine::Reply<void, const std::string&> reply) {
    // Takes in what is still under way from an earlier attempt, since that never left the wallet.
    // With 20 of those and 5 newly earned, 25 go out now.
    underWay = Wallet::Instance()->GetCorpChallengeCurrency();
    if (underWay == 0) return reply.Succeed();  // all of it had arrived before
    CorpChallengeService::Instance()->Save();
    SaveManager::Instance()->WriteQueue();  // before they go: else they would count twice if the game was killed now
    // The amount is copied for the analytics event, because a list that comes before this answer
    // may book the stars and set underWay to 0.
    const auto onSent = [this, reply, group = groupId, challenge = challengeId, stars = underWay](const std::string& answer) {
        // On a failure underWay keeps its value, and the next list decides whether the stars have
        // arrived after all.
        if (const std::string error = FindError(answer); !error.empty()) return reply.Fail(error);
        if (group != groupId || challenge != challengeId) return reply.Fail(std::string("the player takes part in something else now"));
        AnalyticsWrapper::SendEvent("corpChallengeStarsContribution", {{"corpID", groupId}, {"corpChallengeStarContribution", stars}});
        Book();
        // The total of all: without it the player's own stars count at least.
        AskParticipants(
            {{this, [reply](const Participants&) { reply.Succeed(); }}, {this, [reply](const std::string&) { reply.Succeed(); }}});
    };
    // With 30 contributed and 20 under way it sends 50. A second try after a lost upload sends 50
    // again, not 20 more.
    CloudFunction::Call("UpdateMemberStarContribution", Arguments(groupId, challengeId, contributed + underWay),
                        {{this, onSent}, {this, [reply](const std::string& reason) { reply.Fail(reason); }}},
                        CloudScriptRevision::CorpChallengeRevision());
}

void CorpChallengeProgress::Book() {
    // Set to 0 before anything else, so that a second call for the same stars does nothing and the
    // Save below no longer records them as under way.
    const uint64_t stars = std::exchange(underWay, 0);
    if (stars == 0) return;  // a list has told of them before the answer came
    ++arrivals;
    Wallet& wallet = *Wallet::Instance();
    // The price is capped at the balance, but contributed and total grow by all that arrived. The
    // callback uses the local stars by reference and Learn overwrites contributed right
    // afterwards, so it has to run before Buy returns.
    wallet.Buy({{Stars::CorpChallengeStar, std::min(stars, wallet.GetCorpChallengeCurrency())}}, [&] {
        contributed += stars;
        total += stars;
        NoteReached();
        CorpChallengeService::Instance()->Save();
    });
}

// ---- The rewards

const CorpChallengeRewards* CorpChallengeProgress::GetRow(const CorpChallengeMilestone& milestone) const {
    const auto* const found = std::ranges::find(rewards, milestone.rewardId, &CorpChallengeRewards::id);
    return found == rewards.end() ? nullptr : found;
}

// For the free track a reward held in gifts goes before the table, so a later change of the tables
// doesn't alter it. The paid track always follows the table, and without a row the reward is
// empty.
Reward CorpChallengeProgress::GetReward(const CorpChallengeMilestone& milestone, RewardTrack track) const {
    const auto promised = track == RewardTrack::Free ? gifts.Of(milestone.Name()) : std::nullopt;
    const CorpChallengeRewards* const row = GetRow(milestone);
    return promised ? *promised : row ? row->GetReward(track) : Reward();
}

void CorpChallengeProgress::NoteReached() {
    // The flag only ever rises. With a least of 50 and 50 given it is set, and a least of 80 later
    // doesn't take it back. An unknown least opens nothing.
    const auto least = CorpChallengeService::Instance()->GetLeastContribution(challengeId);
    hasGivenShare |= least && contributed >= *least;
    if (!hasGivenShare) return;
    // Once the share is given, every milestone that the total has passed meanwhile is noted in
    // this one pass.
    for (const CorpChallengeMilestone& milestone : milestones)
        if (const Reward reward = GetReward(milestone, RewardTrack::Free); !reward.IsEmpty() && milestone.IsReachedBy(total))
            gifts.Reach(milestone.Name(), reward);  // one that the tables lack today waits
}

int32_t CorpChallengeProgress::GetStarsMissingForRewards() const {
    // With a least of 50 and 30 given, 20 are missing. With 70 given, the min makes it 50 - 50 =
    // 0, where the plain unsigned difference would wrap round.
    const uint64_t least = hasGivenShare ? 0 : CorpChallengeService::Instance()->GetLeastContribution(challengeId).value_or(0);
    return static_cast<int32_t>(least - std::min(least, contributed));
}

// Gifts are asked too because the total starts at 0 after loading, and may also be lower in a
// later list.
bool CorpChallengeProgress::IsReached(const CorpChallengeMilestone& milestone) const {
    return milestone.IsReachedBy(total) || gifts.IsReached(milestone.Name());
}

// Nobody can open the second track yet.
MilestoneReward::State CorpChallengeProgress::GetRewardState(const CorpChallengeMilestone& milestone, RewardTrack track) const {
    using enum MilestoneReward::State;
    const bool isFree = track == RewardTrack::Free;
    // Comes before the check for an empty reward, so that a claimed gift still shows as claimed
    // when its row has left the tables.
    if (isFree && gifts.IsClaimed(milestone.Name())) return Claimed;
    if (GetReward(milestone, track).IsEmpty()) return None;
    // A milestone that the total has reached stays locked while the player's share is missing, as
    // NoteReached hasn't put it into gifts yet. The paid track gets no further than Locked.
    return isFree && gifts.IsClaimable(milestone.Name()) && CorpChallengeService::Instance()->IsUsable() ? Claimable : Locked;
}

bool CorpChallengeProgress::Claim(const CorpChallengeMilestone& milestone, RewardTrack track) {
    if (GetRewardState(milestone, track) != MilestoneReward::State::Claimable) return false;
    // Read before Take, which turns the entry into a claimed one.
    const Reward reward = GetReward(milestone, track);
    // Nothing has changed up to here, so a reward that can't be given now stays claimable.
    if (!reward.CanBeGiven()) return false;
    // Taken before it is given, so that a second tap during the ceremony or a listener of
    // onRewardClaimed already finds it claimed.
    gifts.Take(milestone.Name());
    CorpChallengeService::Instance()->Save();
    // A promised reward can outlive its row in the tables. It is given all the same, only without
    // the event.
    if (const CorpChallengeRewards* const row = GetRow(milestone))
        AnalyticsWrapper::SendEvent(
            "corpChallengeRewardClaimed",
            {{"corpID", groupId}, {"corpChallengesRewardId", row->rewardId}, {"corpChallengeRewardType", row->type}});
    reward.Give(RewardOrigin::Reward, CameraUtils::ScreenCenter());
    MainHUDView::RefreshCorpChallengeRedBadge();
    onRewardClaimed();
    return true;
}

std::string CorpChallengeProgress::GetTextOfMissing(int32_t stars) {
    return CorpChallengeService::Instance()->IsEarning() ? Localization::Instance()->GetFormatted("corp_challenge__give_more", stars)
                                                         : Localized("corp_challenge__gave_too_little");
}
std::string CorpChallengeProgress::WhyNotClaim(const CorpChallengeMilestone& milestone, RewardTrack track) const {
    if (GetRewardState(milestone, track) == MilestoneReward::State::Claimed)
        return Localized("view__seasonal_event__error__already_claimed");
    const int32_t missing = GetStarsMissingForRewards();
    // The corporation has done its part and only the player's own stars are lacking, so the text
    // can say how many.
    if (track == RewardTrack::Free && IsReached(milestone) && missing > 0) return GetTextOfMissing(missing);
    return Localized("corp_challenge__error__locked");
}

int32_t CorpChallengeProgress::GetUnclaimedRewardsCount() const {
    return static_cast<int32_t>(std::ranges::count_if(milestones, [this](const CorpChallengeMilestone& milestone) {
        return GetRewardState(milestone, RewardTrack::Free) == MilestoneReward::State::Claimable;
    }));
}

// ---- Stars for a video

engine::DateTime CorpChallengeProgress::GetNextAdTime() const {
    const CorpChallengeElement* const current = CorpChallengeService::Instance()->Current();
    // With a last video at 12:00 and a cooldown of 30 minutes this is 12:30. Without a current
    // challenge it is the time of the last video itself.
    return lastAdTime + engine::TimeSpan::FromMinutes(current ? current->adRewardCooldownInMinutes : 0);
}

bool CorpChallengeProgress::CanWatchAd() const {
    return CorpChallengeService::Instance()->IsEarning() && GetNextAdTime() <= TimeManager::Instance().GetDateTime();
}

// Whoever has seen a video to its end gets them, also when the last stars were given meanwhile: they go with the others then.
void CorpChallengeProgress::GiveAdReward() {
    const CorpChallengeElement* const current = CorpChallengeService::Instance()->Current();
    if (!current) return;
    lastAdTime = TimeManager::Instance().GetDateTime();
    CorpChallengeService::Instance()->Save();
    Reward reward;
    // They go to the wallet like earned ones and count for the corporation only after the next
    // Contribute.
    reward.Add(Stars::CorpChallengeStar, current->adStarAmountReward);
    reward.Give(RewardOrigin::Reward, CameraUtils::ScreenCenter());
}

}  // namespace Kelvane::Orvo
