#include "game/Gfx/CameraCoveringPlaneFXController.h"

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Device/InputSystem.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(CameraCoveringPlaneFXController, animator, loadingCircleTransform)
REFLECT_OPERATIONS(CameraCoveringPlaneFXController, OnCameraCovered, OnAnimationDone)

void CameraCoveringPlaneFXController::OnEnabled() {
    if (!animator) animator = Host().Get<engine::Animator>();
    if (loadingCircleTransform) loadingCircleTransform->SetActive(false);
    ViewManager::Instance().SetMainCanvasActive(false);
    InputSystem::DisableAllInputs();
    holdsInterface = true;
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
    ReleaseInterface();
    Host().Destroy();
    OnAnimationDoneCallback();
}

// Also when it goes before its time, for example with the scene.
void CameraCoveringPlaneFXController::ReleaseInterface() {
    if (!std::exchange(holdsInterface, false)) return;
    ViewManager::Instance().SetMainCanvasActive(true);
    InputSystem::EnableAllInputs();
}

}  // namespace Kelvane::Orvo
