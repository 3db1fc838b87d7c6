#include "game/DynamicPopups/DynamicPopupConditionData.h"

#include "game/Core/DebugTools.h"

REFLECT(Kelvane::Orvo::DynamicPopupAlreadyBoughtConditionData, alreadyBoughtConditionID, showIfAlreadyBought, packIdToBuy)
REFLECT_ROW(Kelvane::Orvo::DynamicPopupAlreadyBoughtConditionData)
REFLECT(Kelvane::Orvo::DynamicPopupDateConditionData, dateConditionID, activityPeriods)
REFLECT_ROW(Kelvane::Orvo::DynamicPopupDateConditionData)

namespace Kelvane::Orvo {

void DynamicPopupDateConditionData::AfterRead() {
    activeIntervals.clear();
    if (DateUtils::TryParseDateIntervalList(activityPeriods, activeIntervals)) return;
    DebugTools::LogError("Errors occurred, cleared ALL activityPeriods for condition ID {0}", dateConditionID);
    activeIntervals.clear();
}

}  // namespace Kelvane::Orvo
