#pragma once
#include <string>

#include "game/SaveManager/SaveData.h"
#include "game/Simulation/MarketingCampaignsManagerTypes.h"

namespace Kelvane::Orvo {

class MarketingCampaignsManager;

// The campaigns had a file of their own before they moved in with the landmarks.
struct MarketingCampaignSaveData final : SaveData<Whose::EachPark, MarketingCampaignsManager, MarketingCampaignSaveData> {
    REFLECTED;
    MarketingCampaignState currentMarketingCampaign{};
    std::string marketingCampaignStartDateTime;
    bool isTrainStationCampaignOn = false;
    std::string trainStationStartDateTime;

    std::string SAVE_PATH() const override;
    void Delete() { DeleteFile(false); }
};

}  // namespace Kelvane::Orvo
