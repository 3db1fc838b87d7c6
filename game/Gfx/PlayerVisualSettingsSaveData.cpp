/*
 * Names the save file and reflects the quality level, the one value that is kept.
 */
#include "game/Gfx/PlayerVisualSettingsSaveData.h"

#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::PlayerVisualSettingsSaveData, qualityLevel)

namespace Kelvane::Orvo {

std::string PlayerVisualSettingsSaveData::SAVE_PATH() const { return FILENAME_PLAYER_VISUAL_SETTINGS; }

}  // namespace Kelvane::Orvo
