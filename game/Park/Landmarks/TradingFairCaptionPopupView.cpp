/*
 * Registers the popup with its base view and its close operation for reflection.
 */
#include "game/Park/Landmarks/TradingFairCaptionPopupView.h"

namespace Kelvane::Orvo {

REFLECT(TradingFairCaptionPopupView)
REFLECT_BASE(TradingFairCaptionPopupView, BaseView)
REFLECT_OPERATIONS(TradingFairCaptionPopupView, UI_ClosePopup)

}  // namespace Kelvane::Orvo
