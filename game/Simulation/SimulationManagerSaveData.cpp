/*
 * Lists the fields of a park's presimulation record for reflection, names its file, and reads the
 * park's value with regard to older files.
 */
#include "game/Simulation/SimulationManagerSaveData.h"

#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::SimulationManagerSaveData, parkValue, parkValueUL, parkCapacity, peepSatisfactionFinalValue,
        peepFunSatisfactionFinalValue, peepHygieneSatisfactionFinalValue, peepSatietySatisfactionFinalValue, peepsInTheParkFinalValue,
        revenuePerHourMax, revenuePerHourMin, totalValueMax, totalValueMin)

namespace Kelvane::Orvo {

static const PublicSaveFile isPublic(FILENAME_SIMULATION);

std::string SimulationManagerSaveData::SAVE_PATH() const { return FILENAME_SIMULATION; }
// Both fields go in, the whole number first, since a file may carry just the float.
uint64_t SimulationManagerSaveData::GetParkValue() const { return NewOrLegacy(parkValueUL, parkValue); }

}  // namespace Kelvane::Orvo
