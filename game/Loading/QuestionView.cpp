/*
 * Counts a screen's open questions, so that several share one overlay. Two questions count 1 and
 * 2, their answers 1 and 0, and only the first and the last of these steps switch the overlay. The
 * close button is wired up each time the screen comes in.
 */
#include "game/Loading/QuestionView.h"

#include "engine/ui/Button.h"
#include "game/Loading/LoadingOverlayController.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

REFLECT(QuestionView, closeButton, loadingOverlayController)
REFLECT_BASE(QuestionView, BaseView)
REFLECT_OPERATIONS(QuestionView, UI_CloseView)

void QuestionView::TransitionIn() {
    BaseView::TransitionIn();
    InitButton(closeButton, {this, &QuestionView::UI_CloseView});
}

void QuestionView::UI_CloseView() { Close(); }

void QuestionView::Cover() {
    if (++questions == 1 && loadingOverlayController) loadingOverlayController->SwitchOn();
}
void QuestionView::Uncover() {
    if (--questions == 0 && loadingOverlayController) loadingOverlayController->SwitchOff();
}

void QuestionView::TellOfServerError() {
    GameWarningMessageView::ShowGameWarningLocalizedMessage("generic__error_server", GameWarningMessageType::Error);
}

}  // namespace Kelvane::Orvo
