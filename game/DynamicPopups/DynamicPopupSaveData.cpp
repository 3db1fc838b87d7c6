/*
 * Checks the stored columns of pop-up counts and fills in missing totals.
 */
#include "game/DynamicPopups/DynamicPopupSaveData.h"

#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::DynamicPopupSaveData, dynamicPopupsID, timesViewed, totalTimesViewed, lastViewedTime)

namespace Kelvane::Orvo {

std::string DynamicPopupSaveData::SAVE_PATH() const { return FILENAME_DYNAMIC_POPUPS; }

// Older files have no totals.
void DynamicPopupSaveData::ConvertFromLegacySaveData() {
    // resize adds zeros, one for each pop-up, since Load reads a total at every index.
    if (totalTimesViewed.empty()) totalTimesViewed.resize(timesViewed.size());
}

bool DynamicPopupSaveData::AfterRead() {
    // Load uses one index for all columns. Only absent totals may pass, as they can be filled in.
    return AreEquallyLong(dynamicPopupsID, timesViewed, lastViewedTime) &&
           (totalTimesViewed.empty() || AreEquallyLong(dynamicPopupsID, totalTimesViewed));
}

}  // namespace Kelvane::Orvo
