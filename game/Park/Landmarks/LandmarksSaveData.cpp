/*
 * Registers the fields of the wheel, landmark and mall records for reflection, and names the file
 * for the latter two.
 */
#include "game/Park/Landmarks/LandmarksSaveData.h"

#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::SpinWheelSaveData, slotRewards, slotValues, slotIdentificationNames, slotIsUsed, dayEndsInTime)
REFLECT(Kelvane::Orvo::LandmarksSaveData, casinoSaveData, heliportCardId, heliportEndTime, cardsBeingFetchedCount, heliportHeartsPaid,
        currentMarketingCampaign, marketingCampaignStartDateTime, marketingCampaignEndDateTime, isTrainStationCampaignOn,
        trainStationStartDateTime, trainStationEndDateTime, mallCards, mallCostIndexes, mallRerollCostIndexes, mallDayEndsInTime,
        mallDoubleRewardEventInTime, officeCooldownStartDateTime, fireworksShowStartDateTime)
REFLECT(Kelvane::Orvo::MallSaveData, cards, costIndexes, rerollCostIndexes, dayEndsInTime, doubleRewardEventInTime)

namespace Kelvane::Orvo {

std::string LandmarksSaveData::SAVE_PATH() const { return FILENAME_LANDMARKS; }
// Mall::LoadMall checks for this same file name before it loads the old record, so the two must
// stay equal.
std::string MallSaveData::SAVE_PATH() const { return FILENAME_MALL; }

}  // namespace Kelvane::Orvo
