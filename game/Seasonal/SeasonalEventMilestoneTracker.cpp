#include "game/Seasonal/SeasonalEventMilestoneTracker.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

SeasonalEventMilestoneTracker::SeasonalEventMilestoneTracker(const SeasonRun& run, IGameDataProvider&, bool) : run(run) {}
int32_t SeasonalEventMilestoneTracker::GetHighestMilestoneNumberCompleted() const {
    NOT_BUILT_YET("");
    return 0;
}
const SeasonalMilestoneRewardsData* SeasonalEventMilestoneTracker::GetMilestoneInProgress() const {
    NOT_BUILT_YET("");
    return nullptr;
}
const SeasonObjective* SeasonalEventMilestoneTracker::GetObjective(const SeasonalMilestoneRewardsData&) const {
    NOT_BUILT_YET("");
    return nullptr;
}
int32_t SeasonalEventMilestoneTracker::GetProgress(SeasonalObjectiveEnum) const {
    NOT_BUILT_YET("");
    return 0;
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
const SeasonReward* SeasonalEventMilestoneTracker::GetMainReward(int32_t, RewardTrack) const {
    NOT_BUILT_YET("");
    return nullptr;
}
bool SeasonalEventMilestoneTracker::IsClaimed(int32_t, RewardTrack) const {
    NOT_BUILT_YET("");
    return false;
}
std::vector<int32_t> SeasonalEventMilestoneTracker::GetUnclaimed(RewardTrack) const {
    NOT_BUILT_YET("");
    return {};
}
bool SeasonalEventMilestoneTracker::Claim(int32_t, RewardTrack) {
    NOT_BUILT_YET("");
    return false;
}
void SeasonalEventMilestoneTracker::Expire() { NOT_BUILT_YET(""); }
void SeasonalEventMilestoneTracker::Save() { NOT_BUILT_YET(""); }
const SeasonalMilestoneRewardsData* SeasonalEventMilestoneTracker::Find(int32_t) const {
    NOT_BUILT_YET("");
    return nullptr;
}
void SeasonalEventMilestoneTracker::Give(const SeasonReward&, RewardTrack) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
