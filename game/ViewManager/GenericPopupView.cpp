/*
 * Runs a pop-up that destroys its own object when closed. Without a close button OnStarted sets up
 * nothing, and CloseView has to be called from elsewhere.
 */
#include "game/ViewManager/GenericPopupView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/Core/Time/CoroutineRunner.h"

namespace Kelvane::Orvo {

REFLECT(GenericPopupView, closeButton, useDelayBeforeCloseButtonAppears, delayForCloseButtonVisibilityInSeconds)

void GenericPopupView::OnStarted() {
    if (!closeButton) return;
    if (useDelayBeforeCloseButtonAppears) {
        closeButton->Host().SetActive(false);
        // The button is inactive until the delay is over; its click handler is added below without
        // waiting.
        CoroutineRunner::DelayedInvocation({this, [this] { closeButton->Host().SetActive(true); }}, delayForCloseButtonVisibilityInSeconds);
    }
    closeButton->OnClick().Add({this, &GenericPopupView::CloseView});
}

void GenericPopupView::CloseView() {
    // Called before Destroy(), while the pop-up still exists.
    onClickCallback();
    Host().Destroy();
}

}  // namespace Kelvane::Orvo
