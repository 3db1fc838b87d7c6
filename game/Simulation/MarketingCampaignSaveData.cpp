/*
 * Registers the fields of the older campaign record with the reflection and names the file that it
 * is read from.
 */
#include "game/Simulation/MarketingCampaignSaveData.h"

#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::MarketingCampaignSaveData, currentMarketingCampaign, marketingCampaignStartDateTime, isTrainStationCampaignOn,
        trainStationStartDateTime)

namespace Kelvane::Orvo {

std::string MarketingCampaignSaveData::SAVE_PATH() const { return FILENAME_MARKETING; }

}  // namespace Kelvane::Orvo
