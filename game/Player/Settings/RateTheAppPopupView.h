#pragma once
#include <cstdint>
#include <vector>

#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
}

namespace Kelvane::Orvo {

// Asks for a rating in stars. Who likes the game is led to its page in the store, who doesn't to the customer support.
// PlayerNotificationPopupManager knows when to ask, and when never again.
class RateTheAppPopupView final : public BaseView {
public:
    REFLECTED;
    void UI_SelectStar(int32_t number);  // from 1
    void UI_Rate();
    void UI_Later();

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;  // the park's markers are back, then the support opens

private:
    void OnBackButtonPressedCallBack() override { UI_Later(); }

    std::vector<engine::SceneObject*> stars;  // the lit ones, from the left
    engine::Button* rateButton = nullptr;     // once a star is chosen
    int32_t chosen = 0;
    bool wantsSupport = false;
};

VIEW_ID(RateTheAppPopupView)

}  // namespace Kelvane::Orvo
