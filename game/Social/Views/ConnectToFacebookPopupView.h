#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
}

namespace Kelvane::Orvo {

// Invites the player to connect a social network, on devices that have one.
class ConnectToFacebookPopupView final : public BaseView {
public:
    REFLECTED;
    void UI_ConnectToFacebook();
    void UI_CloseView();

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }

    engine::Button *connectButton = nullptr, *closeButton = nullptr;
};

VIEW_ID(ConnectToFacebookPopupView)

}  // namespace Kelvane::Orvo
