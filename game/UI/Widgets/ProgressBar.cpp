#include "game/UI/Widgets/ProgressBar.h"

namespace Kelvane::Orvo {

REFLECT(ProgressBar, progressBarFill)

void ProgressBar::SetProgressBarFill(float percentage) {
    if (progressBarFill) progressBarFill->SetFillAmount(percentage);
}

}  // namespace Kelvane::Orvo
