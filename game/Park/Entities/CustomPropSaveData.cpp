/*
 * Ties the older record of firework settings to its file name, and declares that file a
 * PublicSaveFile.
 */
#include "game/Park/Entities/CustomPropSaveData.h"

#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::CustomPropSaveData, fireworkDataList)

namespace Kelvane::Orvo {

static const PublicSaveFile isPublic(FILENAME_CUSTOM_PROP);

std::string CustomPropSaveData::SAVE_PATH() const { return FILENAME_CUSTOM_PROP; }

}  // namespace Kelvane::Orvo
