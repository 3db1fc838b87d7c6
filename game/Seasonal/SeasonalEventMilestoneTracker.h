#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "game/Player/Reward.h"
#include "game/Seasonal/SeasonCalendar.h"

namespace Kelvane::Orvo {

class IGameDataProvider;
struct SeasonalEventMilestoneTrackerSaveData;
struct SeasonWay;

// The player's way through the milestones of the season that is on, on the free track and on the one of the season's pass. They are reached
// by the season's missions and card upgrades. Once reached they stay so, and what they promised then is owed: the seasonal manager keeps
// it.
class SeasonalEventMilestoneTracker final : public engine::Object {
public:
    SeasonalEventMilestoneTracker(const SeasonRun& run, IGameDataProvider& tables, SeasonWay& way);
    void TakeOver(const SeasonalEventMilestoneTrackerSaveData& record);  // of an older version, which didn't know what is owed
    const SeasonRun& Run() const { return run; }
    const std::vector<SeasonalMilestoneRewardsData>& Milestones() const { return milestones; }  // number n is at n - 1

    // ---- How far the player is
    int32_t GetHighestMilestoneNumberCompleted() const;  // 0: none. All below count as reached, whatever they ask for themselves
    const SeasonalMilestoneRewardsData* GetMilestoneInProgress() const;  // the first whose own objective is not met, or none
    const SeasonObjective* GetObjective(const SeasonalMilestoneRewardsData& milestone) const;  // or none
    int32_t GetProgress(SeasonalObjectiveEnum type) const;                                     // missions done, cards upgraded
    float GetBarProgress() const;  // in milestones, 2.5 for half-way from the second to the third
    // Notes what was reached since the last call, and reports it. Only while the main park is open: the cards are there.
    void RefreshCompletion();

    // ---- Rewards
    std::vector<SeasonReward> GetRewards(int32_t milestoneNumber) const;
    const SeasonReward* GetMainReward(int32_t milestoneNumber, RewardTrack track) const;  // the one that is given: no boost; or none
    Reward GetReward(int32_t milestoneNumber, RewardTrack track) const;                   // as it was promised, or would be now
    bool IsClaimed(int32_t milestoneNumber, RewardTrack track) const;
    std::vector<int32_t> GetUnclaimed(RewardTrack track) const;  // reached, the lowest first
    // Marks it, saves, and gives it with its ceremony. False, with nothing done, for one that is not reached or was claimed before. Whether
    // the player has the pass, the caller knows.
    bool Claim(int32_t milestoneNumber, RewardTrack track, std::optional<engine::Vector3> from = {});

private:
    int32_t Measure() const;  // the highest that is reached by what today's table asks for
    const SeasonalMilestoneRewardsData* Find(int32_t milestoneNumber) const;
    std::optional<Reward> FindPromise(int32_t milestoneNumber, RewardTrack track) const;  // none: today's table doesn't know it

    SeasonRun run;
    SeasonWay& way;
    std::vector<SeasonalMilestoneRewardsData> milestones;
    TableRows<SeasonObjective> objectives;
    TableRows<SeasonReward> rewards;
};

}  // namespace Kelvane::Orvo
