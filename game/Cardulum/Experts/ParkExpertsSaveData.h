#pragma once
#include <string>
#include <vector>

#include "game/Cardulum/Experts/ParkExpertTypes.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class ExpertsManager;

// The slots for experts and the experts' contracts: columns with an entry for each slot, then others with one for each expert.
struct ParkExpertsSaveData final : SaveData<Whose::MainPark, ExpertsManager, ParkExpertsSaveData> {
    REFLECTED;
    std::vector<bool> SlotIsLocked;
    std::vector<ExpertIdEnum> SlotExpertIds;
    std::vector<std::string> SlotHiringDates;  // empty without an expert

    std::vector<std::string> ExpertTerminationDates;
    std::vector<ExpertIdEnum> ExpertIds;
    std::string LastAdClaimTime;

    ParkExpertsSaveData();
    std::string SAVE_PATH() const override;
    ParkExpertsSaveData& CompileSaveData(ExpertsManager& manager);
    // Seven slots, in a game that has another number of them, are those of the oldest files: they stand in the order of the screen.
    void ConvertFromLegacySaveData() override;
};

}  // namespace Kelvane::Orvo
