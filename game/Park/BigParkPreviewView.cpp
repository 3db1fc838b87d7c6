/*
 * Averages the frame rate while the preview runs and decides from it whether the move to the
 * bigger park may go on. OnUpdate samples until the time set for the BigPark feature is used up;
 * then a single verdict opens the way to the hub, through the button or a failure dialog, and is
 * passed to BigParkConverter. Until then neither the button nor going back leaves the view.
 */
#include "game/Park/BigParkPreviewView.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "game/L10N/Localization.h"
#include "game/Park/BigParkConverter.h"
#include "game/Park/ParkManager.h"
#include "game/ParkHub/BiggerParkExpansionFailedView.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

REFLECT(BigParkPreviewView, textCurrentFPSRate, parkHubButton, parkHubButtonText, parkHubButtonTapAnimComponent,
        parkhubButtonTextLoopComponent, parkHubButtonIconGroup)
REFLECT_BASE(BigParkPreviewView, BaseView)
REFLECT_OPERATIONS(BigParkPreviewView, UI_ParkHubButton)

namespace {
constexpr int64_t FPS_LIMIT = 120;
}

void BigParkPreviewView::OnCreated() {
    fpsSamplingTime = RequirementPerFeatureManager::Instance()->GetFpsSamplingTime(GameFeatureEnum::BigPark);
}
void BigParkPreviewView::OnStarted() {
    if (textCurrentFPSRate) textCurrentFPSRate->Host().SetActive(false);
    DisableReturnToParkHubButton();
}

void BigParkPreviewView::OnUpdate() {
    if (isCompleted) return;
    const double frame = engine::Clock::SmoothDeltaTime();
    totalPreviewTime += frame;
    // A frame adds its rate as a whole number, capped at 119: a delta of 0.03 adds 33, one of
    // 0.005 adds 119 instead of 200. A zero delta adds 0, which avoids the division, yet still
    // counts as a sample.
    accumulatedFPS += frame > 0 ? std::min(static_cast<int64_t>(1 / frame), FPS_LIMIT - 1) : 0;
    ++samples;
    if (totalPreviewTime < fpsSamplingTime) return;
    // Set before the verdict, so later updates return early and the converter is told once. One
    // sample exists by now even if the sampling time is 0, so the average never divides by zero.
    isCompleted = true;
    OnPreviewCompleted(static_cast<float>(accumulatedFPS) / static_cast<float>(samples));
}

void BigParkPreviewView::OnPreviewCompleted(float averageFPS) {
    const bool isFastEnough = RequirementPerFeatureManager::Instance()->MatchesMinimumFps(averageFPS, GameFeatureEnum::BigPark);
    isFastEnough ? EnableReturnToParkHubButton() : ShowConversionFailedDialogView();
    BigParkConverter::Instance()->NotifyPreviewWasCompleted(isFastEnough);
}

void BigParkPreviewView::DisableReturnToParkHubButton() {
    parkHubButton->SetInteractable(false);
    parkHubButtonIconGroup->SetActive(false);
    parkHubButtonTapAnimComponent->SetEnabled(false);
    parkhubButtonTextLoopComponent->SetEnabled(true);
    parkhubButtonTextLoopComponent->UpdateTextToDisplay(Localized("view__biggerpark__button__expansionprogress"));
    parkhubButtonTextLoopComponent->RemoveDotsAndResetTimer();
}
void BigParkPreviewView::EnableReturnToParkHubButton() {
    parkHubButton->SetInteractable(true);
    parkHubButtonIconGroup->SetActive(true);
    parkHubButtonTapAnimComponent->SetEnabled(true);
    parkhubButtonTextLoopComponent->SetEnabled(false);
    parkHubButtonText->SetText(Localized("view__biggerpark__button__parkready"));
}

void BigParkPreviewView::ShowConversionFailedDialogView() {
    ModalPanelsManager::Instance()->RequestImmediateDisplay(
        {View::BiggerParkFail, engine::Callback<>{this, &BigParkPreviewView::ReturnToParkHub}});
}
void BigParkPreviewView::UI_ParkHubButton() { ReturnToParkHub(); }
void BigParkPreviewView::OnBackButtonPressedCallBack() {
    // Back obeys the button's state: it is ignored during the measurement and after a failed one,
    // where the dialog's callback leads to the hub.
    if (parkHubButton->IsInteractable()) ReturnToParkHub();
}
void BigParkPreviewView::ReturnToParkHub() { ParkManager::Instance()->GoToParkHub(false); }

}  // namespace Kelvane::Orvo
