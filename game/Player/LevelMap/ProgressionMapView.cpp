#include "game/Player/LevelMap/ProgressionMapView.h"

#include "engine/ui/Button.h"
#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::ProgressionMapScroller, scrollRect, scrollRectTransform, prefabTemplate, spacer)
REFLECT(Kelvane::Orvo::ProgressionMapView, levels, fastScrollForwardButton, fastScrollBackwardButton)
REFLECT_BASE(Kelvane::Orvo::ProgressionMapView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ProgressionMapView, UI_ScrollForward, UI_ScrollBackward, UI_CloseButton)

namespace Kelvane::Orvo {

void ProgressionMapView::TransitionIn() { NOT_BUILT_YET(""); }
void ProgressionMapView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void ProgressionMapView::UI_ScrollForward() { NOT_BUILT_YET(""); }
void ProgressionMapView::UI_ScrollBackward() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
