#pragma once
#include <cstdint>
#include <optional>
#include <vector>

#include "engine/core/Object.h"
#include "game/Player/Reward.h"
#include "game/Seasonal/SeasonCalendar.h"

namespace Kelvane::Orvo {

class IGameDataProvider;
struct SeasonalEventMilestoneTrackerSaveData;

// The player's way through the milestones of one season, on the free track and on the one of the season's pass. What is reached follows
// from the missions and card upgrades of the season and is never stored; only what was claimed is. The seasonal manager owns the one of the
// season that is on, and the one before until its rewards were offered.
class SeasonalEventMilestoneTracker final : public engine::Object {
public:
    // Goes on with the record, if it is of this run and its milestones; else the player begins anew.
    SeasonalEventMilestoneTracker(const SeasonRun& run, IGameDataProvider& tables, bool continues);
    const SeasonRun& Run() const { return run; }
    const std::vector<SeasonalMilestoneRewardsData>& Milestones() const { return milestones; }  // number n is at n - 1

    // ---- How far the player is
    int32_t GetHighestMilestoneNumberCompleted() const;  // 0: none. All below count as reached, whatever they ask for themselves
    const SeasonalMilestoneRewardsData* GetMilestoneInProgress() const;  // the first whose own objective is not met, or none
    const SeasonObjective* GetObjective(const SeasonalMilestoneRewardsData& milestone) const;  // or none
    int32_t GetProgress(SeasonalObjectiveEnum type) const;                                     // missions done, cards upgraded
    float GetBarProgress() const;  // in milestones, 2.5 for half-way from the second to the third
    // Reports a milestone that was reached since the last call, and remembers it for the end. Only while the main park is open:
    // the cards are there.
    void RefreshCompletion();

    // ---- Rewards
    std::vector<SeasonReward> GetRewards(int32_t milestoneNumber) const;
    const SeasonReward* GetMainReward(int32_t milestoneNumber, RewardTrack track) const;  // the one that is given: no boost; or none
    bool IsClaimed(int32_t milestoneNumber, RewardTrack track) const;
    std::vector<int32_t> GetUnclaimed(RewardTrack track) const;  // reached, the lowest first
    // Marks it, saves, and gives it with its ceremony. False, with nothing done, for one that is not reached or was claimed before. Whether
    // the player has the pass, the caller knows.
    bool Claim(int32_t milestoneNumber, RewardTrack track, std::optional<engine::Vector3> from = {});

    Reward ClaimAll(RewardTrack track);  // the same for all that is left, but the caller gives it

    void Expire();  // the season is over: what was last reported stays so
    void Save();    // after the end only while no other season is on: there is one record

private:
    friend SeasonalEventMilestoneTrackerSaveData;
    const SeasonalMilestoneRewardsData* Find(int32_t milestoneNumber) const;
    std::optional<Reward> Mark(int32_t milestoneNumber, RewardTrack track);  // as claimed. Answers what it brings

    SeasonRun run;
    std::vector<SeasonalMilestoneRewardsData> milestones;
    TableRows<SeasonObjective> objectives;
    TableRows<SeasonReward> rewards;
    std::vector<bool> claimed[2];  // by RewardTrack
    int32_t completedBracket = 0;  // as last reported
    std::optional<int32_t> reachedAtEnd;
};

}  // namespace Kelvane::Orvo
