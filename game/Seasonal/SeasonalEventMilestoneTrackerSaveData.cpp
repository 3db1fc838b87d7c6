/*
 * Maps the record of the player's seasons to its save file and tells whether the fields for older
 * versions fit a given season. The lists of claims hold one flag for each milestone, free track
 * and pass alike.
 */
#include "game/Seasonal/SeasonalEventMilestoneTrackerSaveData.h"

#include <algorithm>
#include <utility>

#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::SeasonWay, season, end, missionsBefore, hasPass, milestones, paidMilestones)
REFLECT(Kelvane::Orvo::SeasonalEventMilestoneTrackerSaveData, eventSeason, seasonalClaimedMilestones, seasonalCompletedBracket,
        seasonPassClaimedMilestones, seasons)

namespace Kelvane::Orvo {

std::string SeasonalEventMilestoneTrackerSaveData::SAVE_PATH() const { return FILENAME_SEASONAL_EVENT_MILESTONES; }

// A negative count gives empty lists. The pass's list is copied from the free one, which works
// because that member is declared before it.
SeasonalEventMilestoneTrackerSaveData::SeasonalEventMilestoneTrackerSaveData(FilterEnum season, int32_t milestoneCount)
    : eventSeason(season),
      seasonalClaimedMilestones(static_cast<size_t>(std::max(milestoneCount, 0))),
      seasonPassClaimedMilestones(seasonalClaimedMilestones) {}

bool SeasonalEventMilestoneTrackerSaveData::IsValidData(FilterEnum expectedSeason, int32_t expectedMilestoneCount) const {
    return eventSeason == expectedSeason && std::cmp_equal(seasonalClaimedMilestones.size(), expectedMilestoneCount) &&
           std::cmp_equal(seasonPassClaimedMilestones.size(), expectedMilestoneCount) && seasonalCompletedBracket <= expectedMilestoneCount;
}

}  // namespace Kelvane::Orvo
