#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Player/OwedRewards.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class SeasonalManager;

// The player's way through one run of a season.
struct SeasonWay {
    REFLECTED;
    FilterEnum season{};
    std::string end;                         // of the run, "dd/MM/yyyy HH:mm:ss" in game time
    int32_t missionsBefore = 0;              // that the account had completed when it began
    bool hasPass = false;                    // once bought, whatever becomes of its card
    OwedRewards milestones, paidMilestones;  // by their numbers: all from the first to the highest that was reached
};

// How far the player came in the seasons.
struct SeasonalEventMilestoneTrackerSaveData final : SaveData<Whose::Player, SeasonalManager, SeasonalEventMilestoneTrackerSaveData> {
    REFLECTED;
    KeptRows<SeasonWay> seasons;  // by the id of their run
    // The season that is on once more, as older versions know it: they had no other, and not what is owed.
    FilterEnum eventSeason{};
    std::vector<bool> seasonalClaimedMilestones;
    int32_t seasonalCompletedBracket = 0;  // the last milestone that was reached
    std::vector<bool> seasonPassClaimedMilestones;

    SeasonalEventMilestoneTrackerSaveData() = default;
    SeasonalEventMilestoneTrackerSaveData(FilterEnum season, int32_t milestoneCount);  // nothing claimed yet
    std::string SAVE_PATH() const override;
    SeasonalEventMilestoneTrackerSaveData& CompileSaveData(SeasonalManager& seasons);

    // Whether what older versions know is of this season and has its milestones.
    bool IsValidData(FilterEnum expectedSeason, int32_t expectedMilestoneCount) const;
};

}  // namespace Kelvane::Orvo
