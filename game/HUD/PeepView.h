#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
class Slider;
}  // namespace engine

namespace Kelvane::Orvo {

class GuestPeepComponent;
class PeepHappinessIcon;

// Tells about one guest: how they feel and what they like.
class PeepView final : public BaseView {
public:
    REFLECTED;
    struct PeepViewData {
        engine::Ref<GuestPeepComponent> peepComponent;
    };
    static void Open(GuestPeepComponent& peep);  // in place of the one before
    static void CloseView();                     // if it is open
    void UI_InfoButtonPressed();
    void UI_CloseButton() { CloseView(); }

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void UpdateView(const engine::Data& data) override;  // PeepViewData

private:
    void OnBackButtonPressedCallBack() override { CloseView(); }
    void UpdatePeepViewInfoFields(GuestPeepComponent& peep);

    PeepHappinessIcon* peepHappinessIcon = nullptr;
    engine::Slider* satisfactionSlider = nullptr;
    engine::Label *funValueText = nullptr, *satietyValueText = nullptr, *hygieneValueText = nullptr, *ageValueText = nullptr,
                  *favoriteFoodValueText = nullptr, *favoriteIntensityText = nullptr;
    engine::SceneObject* detailedStats = nullptr;
};

VIEW_ID(PeepView)

}  // namespace Kelvane::Orvo
