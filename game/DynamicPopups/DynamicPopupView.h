#pragma once
#include "game/ViewManager/BaseView.h"

namespace Kelvane::Orvo {

// Hosts a pop-up that was made from the game data.
class DynamicPopupView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void UpdateView(const engine::Data& data) override;
    void UI_CloseButton() { CloseView(); }
    void CloseView();

protected:
    void OnBackButtonPressedCallBack() override { CloseView(); }

private:
    engine::SceneObject* popupAnchor = nullptr;
};

}  // namespace Kelvane::Orvo
