#include "game/Park/Landmarks/TradingFairCaptionPopupView.h"

#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

REFLECT(TradingFairCaptionPopupView)
REFLECT_BASE(TradingFairCaptionPopupView, BaseView)
REFLECT_OPERATIONS(TradingFairCaptionPopupView, UI_ClosePopup)

void TradingFairCaptionPopupView::TransitionIn() {
    SoundManager::Play(&SoundBank::PopupOpen);
    BaseView::TransitionIn();
}
void TradingFairCaptionPopupView::TransitionOut(ViewTransitionComplete onOutComplete) {
    SoundManager::Play(&SoundBank::PopupClose);
    BaseView::TransitionOut(std::move(onOutComplete));
}

}  // namespace Kelvane::Orvo
