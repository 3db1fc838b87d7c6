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

SeasonalEventMilestoneTracker::SeasonalEventMilestoneTracker(const SeasonRun& of, IGameDataProvider& tables, bool continues)
    : run(of), objectives(tables.GetNonNullInstances<SeasonObjective>()), rewards(tables.GetNonNullInstances<SeasonReward>()) {
    for (const auto& row : tables.GetNonNullInstances<SeasonalMilestoneRewardsData>())
        if (!run.eventID.empty() && row.eventID == run.eventID) milestones.push_back(row);
    std::ranges::stable_sort(milestones, {}, &SeasonalMilestoneRewardsData::milestoneValue);
    for (auto& track : claimed) track.resize(milestones.size());

    const auto record = continues ? SeasonalEventMilestoneTrackerSaveData::LoadSaveData() : nullptr;
    if (!record || record->eventSeason != run.season || milestones.empty()) return;
    const auto count = static_cast<int32_t>(milestones.size());
    if (!record->IsValidData(run.season, count))  // what was reached and taken stays so, as far as it goes
        AnalyticsEvent::ReportError("databaseLogError", engine::Format("{0} has {1} milestones, and had {2}", run.eventID, count,
                                                                       record->seasonalClaimedMilestones.size()));
    claimed[0] = record->seasonalClaimedMilestones;
    claimed[1] = record->seasonPassClaimedMilestones;
    for (auto& track : claimed) track.resize(milestones.size());
    completedBracket = std::min(record->seasonalCompletedBracket, count);
}

int32_t SeasonalEventMilestoneTracker::GetProgress(SeasonalObjectiveEnum type) const {
    if (type == SeasonalObjectiveEnum::CardUpgraded) return CardDatabase::GetTotalSeasonalCardUpgradeCount(run.season);
    return type == SeasonalObjectiveEnum::MissionCompleted ? SeasonalManager::Instance()->GetCompletedMissionsCount() : 0;
}

int32_t SeasonalEventMilestoneTracker::GetHighestMilestoneNumberCompleted() const {
    if (reachedAtEnd) return *reachedAtEnd;
    for (size_t i = milestones.size(); i > 0; --i)
        if (const SeasonObjective* const objective = GetObjective(milestones[i - 1]);
            objective && objective->type != SeasonalObjectiveEnum::None)
            if (GetProgress(objective->type) >= objective->amount) return milestones[i - 1].milestoneValue;
    return 0;
}

// As last reported. Most seasons end while the game is closed: by then there are no cards to ask, and what is done later must not count.
void SeasonalEventMilestoneTracker::Expire() { reachedAtEnd = completedBracket; }

std::vector<int32_t> SeasonalEventMilestoneTracker::GetUnclaimed(RewardTrack track) const {
    std::vector<int32_t> numbers;
    for (int32_t number = 1; number <= GetHighestMilestoneNumberCompleted(); ++number)
        if (!IsClaimed(number, track)) numbers.push_back(number);
    return numbers;
}

bool SeasonalEventMilestoneTracker::IsClaimed(int32_t number, RewardTrack track) const {
    const auto& flags = claimed[static_cast<size_t>(track)];
    return number >= 1 && static_cast<size_t>(number) <= flags.size() && flags[static_cast<size_t>(number) - 1];
}

const SeasonReward* SeasonalEventMilestoneTracker::GetMainReward(int32_t number, RewardTrack track) const {
    const auto* const milestone = Find(number);
    for (const int32_t id : milestone ? milestone->rewardsID : std::vector<int32_t>()) {
        const SeasonReward* const reward = std::ranges::find(rewards, id, &SeasonReward::id);
        if (reward == rewards.end()) return nullptr;
        if (const RewardEnum type = reward->GetType(track); type != RewardEnum::PeepBoost && type != RewardEnum::RevenueBoost)
            return reward;
    }
    return nullptr;
}

std::optional<Reward> SeasonalEventMilestoneTracker::Mark(int32_t number, RewardTrack track) {
    if (!Find(number) || number > GetHighestMilestoneNumberCompleted() || IsClaimed(number, track)) return {};
    claimed[static_cast<size_t>(track)][static_cast<size_t>(number) - 1] = true;
    Save();
    AnalyticsEvent::SendSeasonEvent("seasonalMilestoneClaimed",
                                    {{"seasonalMilestoneIndex", number}, {"isMilestoneSeasonPass", track == RewardTrack::Paid}});
    const SeasonReward* const reward = GetMainReward(number, track);
    return reward ? reward->GetReward(track) : Reward();
}
bool SeasonalEventMilestoneTracker::Claim(int32_t number, RewardTrack track, std::optional<engine::Vector3> from) {
    const std::optional<Reward> reward = Mark(number, track);
    if (reward && !reward->IsEmpty()) reward->Give(RewardOrigin::Reward, from);
    return reward.has_value();
}
Reward SeasonalEventMilestoneTracker::ClaimAll(RewardTrack track) {
    Reward all;
    for (const int32_t number : GetUnclaimed(track)) all += Mark(number, track).value_or(Reward());
    return all;
}

void SeasonalEventMilestoneTracker::Save() {
    // Another season that is on has the record now.
    const SeasonalManager* const seasons = SeasonalManager::Instance();
    if (!seasons->Current() || seasons->Current() == run) SeasonalEventMilestoneTrackerSaveData::CreateSaveDataObject(*this)->Save();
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
        if (objective->type != SeasonalObjectiveEnum::None && GetProgress(objective->type) < objective->amount) return &milestone;
    }
    return nullptr;
}

float SeasonalEventMilestoneTracker::GetBarProgress() const {
    const SeasonalMilestoneRewardsData* const next = GetMilestoneInProgress();
    if (!next) return static_cast<float>(milestones.size());
    const int32_t reached = GetHighestMilestoneNumberCompleted();
    const SeasonObjective& objective = *GetObjective(*next);
    const SeasonObjective* const last = Find(reached) ? GetObjective(*Find(reached)) : nullptr;
    const int32_t from = last ? last->amount : 0;
    if (objective.amount <= from) return static_cast<float>(reached);  // a later one was reached before it
    const auto share = static_cast<float>(GetProgress(objective.type) - from) / static_cast<float>(objective.amount - from);
    return static_cast<float>(reached) + std::clamp(share, 0.0f, 1.0f);
}

void SeasonalEventMilestoneTracker::RefreshCompletion() {
    if (reachedAtEnd) return;
    const int32_t before = std::exchange(completedBracket, GetHighestMilestoneNumberCompleted());
    if (completedBracket > before)
        AnalyticsEvent::SendSeasonEvent("seasonalMilestoneCompleted", {{"seasonalMilestoneIndex", completedBracket}});
}

SeasonalEventMilestoneTrackerSaveData& SeasonalEventMilestoneTrackerSaveData::CompileSaveData(SeasonalEventMilestoneTracker& tracker) {
    eventSeason = tracker.run.season;
    seasonalClaimedMilestones = tracker.claimed[0];
    seasonPassClaimedMilestones = tracker.claimed[1];
    seasonalCompletedBracket = tracker.completedBracket;
    return *this;
}

}  // namespace Kelvane::Orvo
