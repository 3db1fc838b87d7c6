#include "game/Corporations/Mall/CorpMallSaveData.h"

#include "game/Core/NotBuiltYet.h"
#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::CorpMallSaveData, corpMallCards, corpMallCardAmounts, corpMallGenerationTime, rerollCount)

namespace Kelvane::Orvo {

std::string CorpMallSaveData::SAVE_PATH() const { return FILENAME_CORP_MALL; }

bool CorpMallSaveData::AfterRead() { return AreEquallyLong(corpMallCards, corpMallCardAmounts); }

CorpMallSaveData& CorpMallSaveData::CompileSaveData(CorpMall&) {
    NOT_BUILT_YET("");
    static CorpMallSaveData none;
    return none;
}

}  // namespace Kelvane::Orvo
