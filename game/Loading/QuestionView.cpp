#include "game/Loading/QuestionView.h"

#include "engine/ui/Button.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Loading/LoadingOverlayController.h"

namespace Kelvane::Orvo {

REFLECT(QuestionView, closeButton, loadingOverlayController)
REFLECT_BASE(QuestionView, BaseView)
REFLECT_OPERATIONS(QuestionView, UI_CloseView)

void QuestionView::UI_CloseView() { NOT_BUILT_YET(""); }
void QuestionView::TransitionIn() { NOT_BUILT_YET(""); }
void QuestionView::Cover() { NOT_BUILT_YET(""); }
void QuestionView::Uncover() { NOT_BUILT_YET(""); }
void QuestionView::TellOfServerError() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
