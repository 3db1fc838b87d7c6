#include "game/Shop/DoubleRewardAdView.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(DoubleRewardAdView, rewardImage, messageText, watchAdButton, skipButton)
REFLECT_BASE(DoubleRewardAdView, BaseView)
REFLECT_OPERATIONS(DoubleRewardAdView, UI_WatchAd, UI_Skip)

engine::Task<bool> DoubleRewardAdView::Ask(Offer) {
    NOT_BUILT_YET("");
    co_return false;
}
void DoubleRewardAdView::UI_WatchAd() { NOT_BUILT_YET(""); }
void DoubleRewardAdView::UI_Skip() { NOT_BUILT_YET(""); }
void DoubleRewardAdView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void DoubleRewardAdView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
