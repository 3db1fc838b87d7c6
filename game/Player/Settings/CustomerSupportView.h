#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// Help from the people behind the game. Where the support service is set up, its own pages lie over this screen, and each request tells
// them of player and device what they need to help. Else the player reads here how to reach them.
class CustomerSupportView final : public BaseView {
public:
    REFLECTED;
    void UI_CopyPlayerId();
    void UI_CloseView() { Close(); }

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }

    engine::Label *playerId = nullptr, *version = nullptr;
};

VIEW_ID(CustomerSupportView)

}  // namespace Kelvane::Orvo
