/*
 * Holds the figures of a park's last presimulation as plain numbers, all zero until they are
 * filled. The park's value has two fields, so read it through GetParkValue.
 */
#pragma once
#include <cstdint>
#include <string>

#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class SimulationManager;

// What the last presimulation of a park came to.
struct SimulationManagerSaveData final : SaveData<Whose::EachPark, SimulationManager, SimulationManagerSaveData> {
    REFLECTED;
    float parkValue = 0;  // of older files
    // A float is exact for every whole number only up to 16,777,216; this type keeps larger values
    // exact too.
    uint64_t parkValueUL = 0;
    int32_t parkCapacity = 0;
    float peepSatisfactionFinalValue = 0, peepFunSatisfactionFinalValue = 0, peepHygieneSatisfactionFinalValue = 0;
    float peepSatietySatisfactionFinalValue = 0, peepsInTheParkFinalValue = 0;
    float revenuePerHourMax = 0, revenuePerHourMin = 0, totalValueMax = 0, totalValueMin = 0;

    std::string SAVE_PATH() const override;
    SimulationManagerSaveData& CompileSaveData(SimulationManager& simulation);

    uint64_t GetParkValue() const;
};

}  // namespace Kelvane::Orvo
