#include "game/Park/Entities/CustomPropSaveData.h"

#include "game/Core/NotBuiltYet.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::CustomPropSaveData, fireworkDataList)

namespace Kelvane::Orvo {

static const PublicSaveFile isPublic(FILENAME_CUSTOM_PROP);

std::string CustomPropSaveData::SAVE_PATH() const { return FILENAME_CUSTOM_PROP; }

CustomPropSaveData& CustomPropSaveData::CompileSaveData(CustomProp&) {
    NOT_BUILT_YET("");
    return *this;
}

}  // namespace Kelvane::Orvo
