/*
 * Names the saved fields of the season last played in, and carries a record with the older field
 * names over into the present one.
 */
#include "game/Seasonal/SeasonalEventSaveData.h"

#include "game/SaveManager/SaveFileNames.h"

namespace Kelvane::Orvo {

REFLECT(SeasonalEventLegacySaveData, SeasonalMissionsTrackingInitialValue, LastSeasonalAdClaimTime, LastPlayedSeason, timeStamp)
REFLECT(SeasonalEventSaveData, seasonalMissionsTrackingInitialValue, lastSeasonalAdClaimTime, lastPlayedSeason, lastPlayedSeasonTime)

std::string SeasonalEventSaveData::SAVE_PATH() const { return FILENAME_SEASONAL_EVENT; }

// Only fields that were set are copied, the others leave the target's values alone. The unset
// count is -1 and not 0, since 0 completed missions is a real starting point.
void SeasonalEventLegacySaveData::ConvertFromLegacySaveData(SeasonalEventSaveData& record) {
    if (!timeStamp.empty()) record.lastPlayedSeasonTime = timeStamp;
    if (SeasonalMissionsTrackingInitialValue != -1) record.seasonalMissionsTrackingInitialValue = SeasonalMissionsTrackingInitialValue;
    if (!LastSeasonalAdClaimTime.empty()) record.lastSeasonalAdClaimTime = LastSeasonalAdClaimTime;
    if (LastPlayedSeason != FilterEnum::None) record.lastPlayedSeason = LastPlayedSeason;
}

}  // namespace Kelvane::Orvo
