#include "game/Park/World/ParkExpansionManagerSaveData.h"

#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::ParkExpansionSaveData, parkExpansionID, isLocked, bottomLeftX, bottomLeftY)
REFLECT(Kelvane::Orvo::ParkExpansionManagerSaveData, parkExpansionSaveDatas)

namespace Kelvane::Orvo {

static const PublicSaveFile isPublic(FILENAME_PARK_EXPANSIONS_STATES);

std::string ParkExpansionManagerSaveData::SAVE_PATH() const { return FILENAME_PARK_EXPANSIONS_STATES; }

}  // namespace Kelvane::Orvo
