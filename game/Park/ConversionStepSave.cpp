/*
 * Copies the converter's current state into a single reflected value and names the path it is
 * saved under.
 */
#include "game/Park/ConversionStepSave.h"

#include "game/Park/BigParkConverter.h"

REFLECT(Kelvane::Orvo::ConversionStepSave, step)

namespace Kelvane::Orvo {

std::string ConversionStepSave::SAVE_PATH() const { return "BigParkConversionStep"; }
ConversionStepSave& ConversionStepSave::CompileSaveData(BigParkConverter& converter) {
    step = converter.ConversionState();
    return *this;
}

}  // namespace Kelvane::Orvo
