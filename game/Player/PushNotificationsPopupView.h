#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

// Asks whether the game may send messages while it is closed.
class PushNotificationsPopupView final : public BaseView {
public:
    REFLECTED;
    void UI_AcceptButton();
    void UI_LaterButton();  // it asks again after another level
    void UI_Close();        // it never asks again

    void TransitionOut(ViewTransitionComplete onOutComplete) override;

private:
    void Answer(const char* answer, bool comesAgain);
    void OnBackButtonPressedCallBack() override { UI_LaterButton(); }
};

VIEW_ID(PushNotificationsPopupView)

}  // namespace Kelvane::Orvo
