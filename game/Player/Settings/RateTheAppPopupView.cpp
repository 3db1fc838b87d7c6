#include "game/Player/Settings/RateTheAppPopupView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(RateTheAppPopupView, stars, rateButton)
REFLECT_BASE(RateTheAppPopupView, BaseView)
REFLECT_OPERATIONS(RateTheAppPopupView, UI_SelectStar, UI_Rate, UI_Later)

void RateTheAppPopupView::UI_SelectStar(int32_t) { NOT_BUILT_YET(""); }
void RateTheAppPopupView::UI_Rate() { NOT_BUILT_YET(""); }
void RateTheAppPopupView::UI_Later() { NOT_BUILT_YET(""); }
void RateTheAppPopupView::TransitionIn() { NOT_BUILT_YET(""); }
void RateTheAppPopupView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
