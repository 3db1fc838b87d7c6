#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class SeasonalEventMilestoneTracker;

// How far the player came on the two tracks of a season.
struct SeasonalEventMilestoneTrackerSaveData final
    : SaveData<Whose::Player, SeasonalEventMilestoneTracker, SeasonalEventMilestoneTrackerSaveData> {
    REFLECTED;
    FilterEnum eventSeason{};
    std::vector<bool> seasonalClaimedMilestones;
    int32_t seasonalCompletedBracket = 0;  // the last milestone that was reached
    std::vector<bool> seasonPassClaimedMilestones;

    SeasonalEventMilestoneTrackerSaveData() = default;
    SeasonalEventMilestoneTrackerSaveData(FilterEnum season, int32_t milestoneCount);  // nothing claimed yet
    std::string SAVE_PATH() const override;
    SeasonalEventMilestoneTrackerSaveData& CompileSaveData(SeasonalEventMilestoneTracker& tracker);

    // Whether the record is of this season and has its milestones.
    bool IsValidData(FilterEnum expectedSeason, int32_t expectedMilestoneCount) const;
};

}  // namespace Kelvane::Orvo
