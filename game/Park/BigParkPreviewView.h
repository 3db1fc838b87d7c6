/*
 * Declares the view that samples the frame rate on every update and holds back the return to the
 * hub until the result is known. Its totals are not reset anywhere, so one instance makes one
 * measurement.
 */
#pragma once
#include <cstdint>

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/UI/Animations/EllipsisTextAnimationLoop.h"
#include "game/UI/Animations/TapAnim.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

// Measures how well the device shows the bigger park, before the player may go back to the hub.
class BigParkPreviewView final : public BaseView {
public:
    REFLECTED;
    void UI_ParkHubButton();

protected:
    void OnCreated() override;
    void OnStarted() override;
    void OnUpdate() override;

private:
    void OnBackButtonPressedCallBack() override;
    void OnPreviewCompleted(float averageFPS);
    void DisableReturnToParkHubButton();
    void EnableReturnToParkHubButton();
    void ShowConversionFailedDialogView();
    void ReturnToParkHub();

    engine::Text* textCurrentFPSRate = nullptr;
    engine::Button* parkHubButton = nullptr;
    engine::Text* parkHubButtonText = nullptr;
    TapAnim* parkHubButtonTapAnimComponent = nullptr;
    EllipsisTextAnimationLoop* parkhubButtonTextLoopComponent = nullptr;
    engine::SceneObject* parkHubButtonIconGroup = nullptr;
    int32_t fpsSamplingTime = 0;  // in seconds
    double totalPreviewTime = 0;
    // The sum of the capped rates and the number of frames. Their quotient is the average, so a
    // long frame weighs no more than a short one.
    int64_t accumulatedFPS = 0, samples = 0;
    bool isCompleted = false;
};

VIEW_ID(BigParkPreviewView)

}  // namespace Kelvane::Orvo
