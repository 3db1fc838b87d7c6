/*
 * Holds the step a park conversion has reached, NotStarted until CompileSaveData overwrites it and
 * returns this same object, and can delete its file.
 */
#pragma once
#include <string>

#include "game/Park/BigParkConverterTypes.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

struct ConversionStepSave final : SaveData<Whose::MainPark, BigParkConverter, ConversionStepSave> {
    REFLECTED;
    ConversionStep step = ConversionStep::NotStarted;

    std::string SAVE_PATH() const override;
    ConversionStepSave& CompileSaveData(BigParkConverter& converter);
    void Delete() { DeleteFile(false); }
};

}  // namespace Kelvane::Orvo
