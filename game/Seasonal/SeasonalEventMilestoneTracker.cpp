#include "game/Seasonal/SeasonalEventMilestoneTracker.h"

#include <algorithm>

#include "engine/records/Enum.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/DebugTools.h"
#include "game/Core/NotBuiltYet.h"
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
    if (!record || !record->IsValidData(run.season, static_cast<int32_t>(milestones.size()))) return;
    claimed[0] = record->seasonalClaimedMilestones;
    claimed[1] = record->seasonPassClaimedMilestones;
    completedBracket = record->seasonalCompletedBracket;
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

bool SeasonalEventMilestoneTracker::Claim(int32_t number, RewardTrack track) {
    if (!Find(number) || number > GetHighestMilestoneNumberCompleted() || IsClaimed(number, track)) return false;
    claimed[static_cast<size_t>(track)][static_cast<size_t>(number) - 1] = true;
    Save();
    if (const SeasonReward* const reward = GetMainReward(number, track)) reward->GetReward(track).Give(RewardOrigin::Reward);
    return true;
}

void SeasonalEventMilestoneTracker::Save() {
    // Another season that is on has the record now.
    const SeasonalManager* const seasons = SeasonalManager::Instance();
    if (!seasons->Current() || seasons->Current() == run) SeasonalEventMilestoneTrackerSaveData::CreateSaveDataObject(*this)->Save();
}

const SeasonalMilestoneRewardsData* SeasonalEventMilestoneTracker::GetMilestoneInProgress() const {
    NOT_BUILT_YET("");
    return nullptr;
}
const SeasonObjective* SeasonalEventMilestoneTracker::GetObjective(const SeasonalMilestoneRewardsData&) const {
    NOT_BUILT_YET("");
    return nullptr;
}
float SeasonalEventMilestoneTracker::GetBarProgress() const {
    NOT_BUILT_YET("");
    return 0;
}
void SeasonalEventMilestoneTracker::RefreshCompletion() { NOT_BUILT_YET(""); }
std::vector<SeasonReward> SeasonalEventMilestoneTracker::GetRewards(int32_t) const {
    NOT_BUILT_YET("");
    return {};
}
const SeasonalMilestoneRewardsData* SeasonalEventMilestoneTracker::Find(int32_t) const {
    NOT_BUILT_YET("");
    return nullptr;
}
}  // namespace Kelvane::Orvo
