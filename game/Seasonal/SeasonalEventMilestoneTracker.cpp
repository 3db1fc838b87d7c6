/*
 * Works out how far the player has come on the track of one season run and hands out what is due
 * there. Milestones, objectives and rewards come from the tables, while what was reached and
 * claimed is kept in the SeasonWay, held by reference, so it must outlive the tracker.
 * RefreshCompletion compares the measured progress with that record and enters new milestones with
 * their rewards, and Claim takes from it. Both tracks are entered together, number by number from
 * 1, because the length of the free list is read as the highest number reached.
 */
#include "game/Seasonal/SeasonalEventMilestoneTracker.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "engine/records/Enum.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Seasonal/SeasonalEventMilestoneTrackerSaveData.h"
#include "game/Seasonal/SeasonalManager.h"

namespace Kelvane::Orvo {

// ---- Milestones

SeasonalEventMilestoneTracker::SeasonalEventMilestoneTracker(const SeasonRun& of, IGameDataProvider& tables, SeasonWay& kept)
    : run(of), way(kept), objectives(tables.GetNonNullInstances<SeasonObjective>()), rewards(tables.GetNonNullInstances<SeasonReward>()) {
    // A run without an event id gets no milestones; otherwise it would pick up rows whose id is
    // empty too.
    for (const auto& row : tables.GetNonNullInstances<SeasonalMilestoneRewardsData>())
        if (!run.eventID.empty() && row.eventID == run.eventID) milestones.push_back(row);
    // Measure searches from the end and GetMilestoneInProgress from the front, and both rely on
    // rising numbers.
    std::ranges::stable_sort(milestones, {}, &SeasonalMilestoneRewardsData::milestoneValue);
}

static OwedRewards& TrackOf(SeasonWay& way, RewardTrack track) { return track == RewardTrack::Paid ? way.paidMilestones : way.milestones; }

// What was claimed had been reached, even where the number was lowered since.
void SeasonalEventMilestoneTracker::TakeOver(const SeasonalEventMilestoneTrackerSaveData& record) {
    // Milestones count from 1 and the flags from 0, so milestone 1 is flag 0. Numbers beyond the
    // list are unclaimed.
    const auto isClaimed = [&](int32_t number, RewardTrack track) {
        const auto& flags = track == RewardTrack::Paid ? record.seasonPassClaimedMilestones : record.seasonalClaimedMilestones;
        return static_cast<size_t>(number) <= flags.size() && flags[static_cast<size_t>(number) - 1];
    };
    // Starts at the longer list and drops unclaimed numbers at its end, down to the completed one
    // at most. With five flags, the last claimed being 4, and a completed bracket of 2, it stops
    // at 4, and 1 to 4 are entered as reached.
    auto highest = static_cast<int32_t>(std::max(record.seasonPassClaimedMilestones.size(), record.seasonalClaimedMilestones.size()));
    while (highest > record.seasonalCompletedBracket && !isClaimed(highest, RewardTrack::Free) && !isClaimed(highest, RewardTrack::Paid))
        --highest;
    for (int32_t number = 1; number <= std::max(highest, record.seasonalCompletedBracket); ++number)
        for (const RewardTrack track : {RewardTrack::Free, RewardTrack::Paid}) {
            OwedRewards& owed = TrackOf(way, track);
            // Entered before it is taken, and without skipping a number, even if the tables no
            // longer know the reward; an empty one then stands in its place.
            owed.Reach(std::to_string(number), FindPromise(number, track).value_or(Reward()));
            if (isClaimed(number, track)) owed.Take(std::to_string(number));
        }
}

int32_t SeasonalEventMilestoneTracker::GetProgress(SeasonalObjectiveEnum type) const {
    // Cards are counted for this run's season, missions by the manager. Any other type has no
    // progress and stays at 0.
    if (type == SeasonalObjectiveEnum::CardUpgraded) return CardDatabase::GetTotalSeasonalCardUpgradeCount(run.season);
    return type == SeasonalObjectiveEnum::MissionCompleted ? SeasonalManager::Instance()->GetCompletedMissionsCount() : 0;
}

int32_t SeasonalEventMilestoneTracker::Measure() const {
    // Goes from the top down and returns the first milestone met, so lower ones needn't be met
    // themselves. With amounts 5, 10 and 15 and a progress of 12 the result is 2. Milestones
    // without an objective, or with type None, are passed over.
    for (size_t i = milestones.size(); i > 0; --i)
        if (const SeasonObjective* const objective = GetObjective(milestones[i - 1]);
            objective && objective->type != SeasonalObjectiveEnum::None)
            if (GetProgress(objective->type) >= objective->amount) return milestones[i - 1].milestoneValue;
    return 0;
}

// One whose reward the tables lack today waits, and those behind it.
int32_t SeasonalEventMilestoneTracker::GetHighestMilestoneNumberCompleted() const {
    // The kept count is the floor: with 4 kept and 3 measured it stays 4, so raising an amount
    // takes nothing back. With 2 kept, 5 measured and no promise for 4, it is 3.
    auto reached = static_cast<int32_t>(way.milestones.size());
    const int32_t highest = Measure();
    while (reached < highest && FindPromise(reached + 1, RewardTrack::Free) && FindPromise(reached + 1, RewardTrack::Paid)) ++reached;
    return reached;
}

std::vector<int32_t> SeasonalEventMilestoneTracker::GetUnclaimed(RewardTrack track) const {
    std::vector<int32_t> numbers;
    // The paid numbers are listed with or without the pass; whether they can be had is for the
    // caller to ask.
    for (const SeasonalMilestoneRewardsData& milestone : milestones)
        if (milestone.milestoneValue <= GetHighestMilestoneNumberCompleted() && !IsClaimed(milestone.milestoneValue, track))
            numbers.push_back(milestone.milestoneValue);
    return numbers;
}

bool SeasonalEventMilestoneTracker::IsClaimed(int32_t number, RewardTrack track) const {
    return TrackOf(way, track).IsClaimed(std::to_string(number));
}

const SeasonReward* SeasonalEventMilestoneTracker::GetMainReward(int32_t number, RewardTrack track) const {
    // Takes the first reward, in the order of the ids, that isn't a boost on this track. For
    // "3,7,12" with 3 a boost it is 7. An id missing from the table before one is found ends the
    // search with null. The result points into rewards.
    const auto* const milestone = Find(number);
    for (const int32_t id : milestone ? milestone->rewardsID : std::vector<int32_t>()) {
        const SeasonReward* const reward = std::ranges::find(rewards, id, &SeasonReward::id);
        if (reward == rewards.end()) return nullptr;
        if (const RewardEnum type = reward->GetType(track); type != RewardEnum::PeepBoost && type != RewardEnum::RevenueBoost)
            return reward;
    }
    return nullptr;
}

std::optional<Reward> SeasonalEventMilestoneTracker::FindPromise(int32_t number, RewardTrack track) const {
    const auto* const milestone = Find(number);
    const auto isThere = [&](int32_t id) { return std::ranges::find(rewards, id, &SeasonReward::id) != rewards.end(); };
    // Nothing means the tables can't tell the reward today, which holds the milestone back. An
    // empty Reward is a valid promise, as for a milestone that brings only boosts.
    if (!milestone || !std::ranges::all_of(milestone->rewardsID, isThere)) return {};
    const SeasonReward* const row = GetMainReward(number, track);
    const Reward reward = row ? row->GetReward(track) : Reward();
    // A row that names a pack but yields an empty reward counts as unknown, not as a promise of
    // nothing.
    const bool isPackMissing = reward.IsEmpty() && row && !row->GetStringValue(track).empty();
    return isPackMissing ? std::nullopt : std::optional(reward);
}

Reward SeasonalEventMilestoneTracker::GetReward(int32_t number, RewardTrack track) const {
    // The reward kept on reaching goes before the tables, so later changes to them don't alter
    // what the player is shown. Milestones still ahead show today's reward.
    const auto owed = TrackOf(way, track).Of(std::to_string(number));
    return owed ? *owed : FindPromise(number, track).value_or(Reward());
}

bool SeasonalEventMilestoneTracker::Claim(int32_t number, RewardTrack track, std::optional<engine::Vector3> from) {
    // Enters what was reached since the last call; without this a milestone just completed would
    // have nothing to take.
    RefreshCompletion();
    const std::optional<Reward> reward = TrackOf(way, track).Take(std::to_string(number));
    if (!reward) return false;
    // The claim goes into the save before the reward is given, so the record is never behind the
    // gift.
    SeasonalManager::Instance()->Save();
    AnalyticsEvent::SendSeasonEvent("seasonalMilestoneClaimed",
                                    {{"seasonalMilestoneIndex", number}, {"isMilestoneSeasonPass", track == RewardTrack::Paid}});
    // An empty reward gives nothing, yet the milestone counts as claimed and the result is true.
    if (!reward->IsEmpty()) reward->Give(RewardOrigin::Reward, from);
    return true;
}

void SeasonalEventMilestoneTracker::RefreshCompletion() {
    // Both numbers are fixed before the loop, which lengthens the list the first one is read from.
    // From 2 to 4, numbers 3 and 4 are entered on both tracks, and a single event reports 4.
    const auto before = static_cast<int32_t>(way.milestones.size()), reached = GetHighestMilestoneNumberCompleted();
    for (int32_t number = before + 1; number <= reached; ++number)
        for (const RewardTrack track : {RewardTrack::Free, RewardTrack::Paid})
            TrackOf(way, track).Reach(std::to_string(number), FindPromise(number, track).value_or(Reward()));
    if (reached > before) AnalyticsEvent::SendSeasonEvent("seasonalMilestoneCompleted", {{"seasonalMilestoneIndex", reached}});
}

// ---- Rows

const SeasonalMilestoneRewardsData* SeasonalEventMilestoneTracker::Find(int32_t number) const {
    const auto found = std::ranges::find(milestones, number, &SeasonalMilestoneRewardsData::milestoneValue);
    return found == milestones.end() ? nullptr : &*found;
}

const SeasonObjective* SeasonalEventMilestoneTracker::GetObjective(const SeasonalMilestoneRewardsData& milestone) const {
    const auto found = std::ranges::find(objectives, milestone.objectiveID, &SeasonObjective::id);
    return found == objectives.end() ? nullptr : &*found;
}

std::vector<SeasonReward> SeasonalEventMilestoneTracker::GetRewards(int32_t number) const {
    std::vector<SeasonReward> found;
    // An unknown number gives an empty list without an error, unlike a reward that is missing from
    // the table.
    const auto* const milestone = Find(number);
    for (const int32_t id : milestone ? milestone->rewardsID : std::vector<int32_t>()) {
        const auto reward = std::ranges::find(rewards, id, &SeasonReward::id);
        if (reward == rewards.end()) {
            DebugTools::LogError("Milestone {0} of {1} has no reward {2}, so it brings nothing", number, run.eventID, id);
            return {};
        }
        found.push_back(*reward);
    }
    return found;
}

// ---- On the way

const SeasonalMilestoneRewardsData* SeasonalEventMilestoneTracker::GetMilestoneInProgress() const {
    for (const SeasonalMilestoneRewardsData& milestone : milestones) {
        const SeasonObjective* const objective = GetObjective(milestone);
        if (!objective) return nullptr;
        // Returns the lowest milestone not met yet. Type None has no progress to measure, so it
        // can't be the one in progress.
        if (objective->type != SeasonalObjectiveEnum::None && GetProgress(objective->type) < objective->amount) return &milestone;
    }
    return nullptr;
}

float SeasonalEventMilestoneTracker::GetBarProgress() const {
    const SeasonalMilestoneRewardsData* const next = GetMilestoneInProgress();
    // The bar counts in milestones: the whole part is those reached, the fraction the way to the
    // next. With none in progress it stands at their number.
    if (!next) return static_cast<float>(milestones.size());
    const int32_t reached = GetHighestMilestoneNumberCompleted();
    const SeasonObjective& objective = *GetObjective(*next);
    const SeasonObjective* const last = Find(reached) ? GetObjective(*Find(reached)) : nullptr;
    // The way to the next begins at the amount of the one reached, or at 0 before the first. With
    // 2 reached at 10, the next at 20 and a progress of 14, the share is 4 of 10 and the bar
    // stands at 2.4.
    const int32_t from = last ? last->amount : 0;
    // Also keeps the division below from a divisor of zero or less.
    if (objective.amount <= from) return static_cast<float>(reached);  // a later one was reached before it
    const auto share = static_cast<float>(GetProgress(objective.type) - from) / static_cast<float>(objective.amount - from);
    // Two neighbours may count different things, and the progress can then lie below the start: 6
    // against 10 gives a negative share, which becomes 0.
    return static_cast<float>(reached) + std::clamp(share, 0.0f, 1.0f);
}

}  // namespace Kelvane::Orvo
