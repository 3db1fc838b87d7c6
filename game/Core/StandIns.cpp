// What the park already calls and nobody has written yet: the least honest answer for each. Delete an entry with its real body.
#include "game/Park/BigParkConverter.h"

namespace Kelvane::Orvo {

// Nobody's park grows to the bigger grid yet.
ConversionStep BigParkConverter::ConversionState() { return ConversionStep::NotStarted; }
std::shared_ptr<CoasterSaveData> BigParkConverter::GetCoasterSaveData(const std::string&) const { return nullptr; }
void BigParkConverter::NotifyPreviewParkWasEntered() {}
void BigParkConverter::CommitBigParkUpgrade() {}

}  // namespace Kelvane::Orvo
