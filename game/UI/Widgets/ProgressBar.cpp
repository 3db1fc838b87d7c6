/*
 * Hands a fill amount and a colour on to one image, and does nothing while no image is set.
 */
#include "game/UI/Widgets/ProgressBar.h"

namespace Kelvane::Orvo {

REFLECT(ProgressBar, progressBarFill)

void ProgressBar::SetProgressBarFill(float percentage) {
    if (progressBarFill) progressBarFill->SetFillAmount(percentage);
}

void ProgressBar::SetProgressBarColor(const engine::Color& color) {
    if (progressBarFill) progressBarFill->SetColor(color);
}

}  // namespace Kelvane::Orvo
