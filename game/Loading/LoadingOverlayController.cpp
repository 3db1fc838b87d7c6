/*
 * Switches a waiting overlay on and off, with its touches and its circle. Each SwitchOn() sets the
 * countdown back to maxLoadingDuration, and OnUpdate() switches off when it runs out, even if
 * nobody else does.
 */
#include "game/Loading/LoadingOverlayController.h"

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(LoadingOverlayController, overlayBackgroundImage, loadingCircle, maxLoadingDuration, fadeInBackgroundOnEnable,
        fadeOutBackgroundOnDisable, fadeDuration)

void LoadingOverlayController::SwitchOn() {
    // Made transparent only when it was off, so that a second call doesn't make a visible
    // background flicker.
    if (!Host().IsActive()) overlayBackgroundImage->FadeAlpha(TRANSPARENT_OPACITY, 0);
    Host().SetActive(true);
    SetCatchesTouches(true);
    loadingCircle->SetEnabled(true);
    overlayBackgroundImage->FadeAlpha(MAX_OPACITY, fadeInBackgroundOnEnable ? fadeDuration : 0);
    timeLeftToLive = maxLoadingDuration;
}

void LoadingOverlayController::SwitchOff() {
    Host().SetActive(false);
    SetCatchesTouches(false);
    loadingCircle->SetEnabled(false);
    overlayBackgroundImage->FadeAlpha(TRANSPARENT_OPACITY, fadeOutBackgroundOnDisable ? fadeDuration : 0);
}

void LoadingOverlayController::OnUpdate() {
    timeLeftToLive -= engine::Clock::DeltaTime();
    if (timeLeftToLive <= 0) SwitchOff();
}

void LoadingOverlayController::SetCatchesTouches(bool on) {
    overlayBackgroundImage->SetCatchesTouches(on);
    loadingCircle->SetCatchesTouches(on);
}

}  // namespace Kelvane::Orvo
