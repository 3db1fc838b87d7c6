/*
 * Hides the interface while an animation covers the camera. The animation halts when all is
 * covered, the owner does its work and calls the action, and the animation runs on to its end,
 * where the object destroys itself and tells the owner.
 */
#include "game/Gfx/CameraCoveringPlaneFXController.h"

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(CameraCoveringPlaneFXController, animator, loadingCircleTransform)
REFLECT_OPERATIONS(CameraCoveringPlaneFXController, OnCameraCovered, OnAnimationDone)

void CameraCoveringPlaneFXController::OnEnabled() {
    if (!animator) animator = Host().Get<engine::Animator>();
    if (loadingCircleTransform) loadingCircleTransform->SetActive(false);
    ViewManager::Instance().SetMainCanvasActive(false);
    touches.emplace();
}

void CameraCoveringPlaneFXController::OnCameraCovered() {
    animator->Stop();
    if (loadingCircleTransform) loadingCircleTransform->SetActive(true);
    const ContinueAction goOn{this, &CameraCoveringPlaneFXController::OnCameraShouldUncover};
    if (!OnCameraCoveredCallback(goOn)) goOn();  // its owner has gone
}

void CameraCoveringPlaneFXController::OnCameraShouldUncover() {
    animator->GoOn();
    if (loadingCircleTransform) loadingCircleTransform->SetActive(false);
}

void CameraCoveringPlaneFXController::OnAnimationDone() {
    // Comes before the owner's callback, which therefore finds the main canvas active again.
    ReleaseInterface();
    Host().Destroy();
    OnAnimationDoneCallback();
}

// Also when it goes before its time, for example with the scene.
void CameraCoveringPlaneFXController::ReleaseInterface() {
    // The hold on touches doubles as the mark that the interface is still taken, so a second call,
    // from OnDisabled after OnAnimationDone, cannot switch on a canvas that has been hidden since.
    if (!touches) return;
    touches.reset();
    ViewManager::Instance().SetMainCanvasActive(true);
}

}  // namespace Kelvane::Orvo
