/*
 * Registers the fields of the custom gift's save record, so that they can be read and written by
 * name, and names its file.
 */
#include "game/Social/Gifts/CustomGiftSaveData.h"

#include "game/Core/NotBuiltYet.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::CustomGiftItem, cardId, cardLevel, cardAmount)
REFLECT(Kelvane::Orvo::CustomGiftSaveData, items)

namespace Kelvane::Orvo {

std::string CustomGiftSaveData::SAVE_PATH() const { return FILENAME_CUSTOM_GIFT; }

CustomGiftSaveData& CustomGiftSaveData::CompileSaveData(CustomGift&) {
    NOT_BUILT_YET("");
    return *this;
}

}  // namespace Kelvane::Orvo
