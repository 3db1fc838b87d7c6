#include "game/Park/Entities/CustomPropSaveData.h"

#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::CustomPropSaveData, fireworkDataList)

namespace Kelvane::Orvo {

std::string CustomPropSaveData::SAVE_PATH() const { return FILENAME_CUSTOM_PROP; }

}  // namespace Kelvane::Orvo
