/*
 * A view without state of its own, in which the back button takes the same way out as
 * UI_ClosePopup.
 */
#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

// Explains the trading fair.
class TradingFairCaptionPopupView final : public BaseView {
public:
    REFLECTED;
    void UI_ClosePopup() { Close(); }

private:
    void OnBackButtonPressedCallBack() override { UI_ClosePopup(); }
};

VIEW_ID(TradingFairCaptionPopupView)

}  // namespace Kelvane::Orvo
