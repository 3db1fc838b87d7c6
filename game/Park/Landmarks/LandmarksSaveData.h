#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/Player/RewardTypes.h"
#include "game/SaveManager/SaveData.h"
#include "game/Simulation/MarketingCampaignsManagerTypes.h"

namespace Kelvane::Orvo {

class LandmarksManager;
class Mall;

// The casino's wheel, an entry for each slot.
struct SpinWheelSaveData {
    REFLECTED;
    std::vector<RewardEnum> slotRewards;  // shorter in older files: they are those of the table
    std::vector<float> slotValues;
    std::vector<std::string> slotIdentificationNames;
    std::vector<bool> slotIsUsed;
    std::string dayEndsInTime;
};

// The landmarks but the billboard and the corporation's mall.
struct LandmarksSaveData final : SaveData<Whose::EachPark, LandmarksManager, LandmarksSaveData> {
    REFLECTED;
    SpinWheelSaveData casinoSaveData;
    std::string heliportCardId, heliportEndTime;
    int32_t cardsBeingFetchedCount = 0, heliportHeartsPaid = 0;
    MarketingCampaignState currentMarketingCampaign{};
    std::string marketingCampaignStartDateTime, marketingCampaignEndDateTime;
    bool isTrainStationCampaignOn = false;
    std::string trainStationStartDateTime, trainStationEndDateTime;
    std::vector<std::string> mallCards;
    std::vector<int32_t> mallCostIndexes;
    int32_t mallRerollCostIndexes = -1;
    std::string mallDayEndsInTime, mallDoubleRewardEventInTime, officeCooldownStartDateTime, fireworksShowStartDateTime;

    std::string SAVE_PATH() const override;
    LandmarksSaveData& CompileSaveData(LandmarksManager& landmarks);
};

// The mall had a file of its own before it moved in with the landmarks.
struct MallSaveData final : SaveData<Whose::EachPark, Mall, MallSaveData> {
    REFLECTED;
    std::vector<std::string> cards;
    std::vector<int32_t> costIndexes;
    int32_t rerollCostIndexes = -1;
    std::string dayEndsInTime, doubleRewardEventInTime;

    std::string SAVE_PATH() const override;
    void Delete() { DeleteFile(false); }
};

}  // namespace Kelvane::Orvo
