#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// Offers the fireworks above the park's entrance, or tells when they are ready again.
class FireworkShowView final : public BaseView {
public:
    REFLECTED;
    void TransitionIn() override;
    void UI_WatchAd();
    void UI_CloseView() { Close(); }

private:
    void OnUpdate() override;
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }
    void UpdateAvailabilityUI();

    engine::Label *heartAmountText = nullptr, *cooldownText = nullptr;
    engine::Button* watchButton = nullptr;
    double nextTime = 0;
};

VIEW_ID(FireworkShowView)

}  // namespace Kelvane::Orvo
