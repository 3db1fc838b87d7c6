#pragma once
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// Says what unlocks a fence, and leads to its cards.
class FenceDialogView final : public BaseView {
public:
    REFLECTED;
    void UI_ClosePopup() { Close(); }
    void UI_VisitCollection();
    void UI_BuyMoreCards();  // for trophies to the achievements

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;  // a FilterEnum, see TerraformFenceButton::GetFenceID

private:
    void OnBackButtonPressedCallBack() override { UI_ClosePopup(); }

    engine::Label* message = nullptr;
    engine::Label* buyMoreText = nullptr;
    engine::Image* fenceImage = nullptr;
    FilterEnum fenceId{};
    engine::Ref<BaseView> terraformView;  // below, without the focus
};

VIEW_ID(FenceDialogView)

}  // namespace Kelvane::Orvo
