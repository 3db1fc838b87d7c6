/*
 * Offers to connect the social network and reports the answer to analytics. Both buttons first ask
 * IsConnected, so a player who is already connected only closes the view and no answer is
 * reported.
 */
#include "game/Social/Views/ConnectToFacebookPopupView.h"

#include "engine/ui/Button.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Social/SignIn/SignInNetworks.h"

namespace Kelvane::Orvo {

REFLECT(ConnectToFacebookPopupView, connectButton, closeButton)
REFLECT_BASE(ConnectToFacebookPopupView, BaseView)
REFLECT_OPERATIONS(ConnectToFacebookPopupView, UI_ConnectToFacebook, UI_CloseView)

static bool IsConnected() { return SignInNetworks::Instance().IsConnected(SignInNetworkEnum::Social); }

void ConnectToFacebookPopupView::UI_ConnectToFacebook() {
    if (!IsConnected()) {
        AnalyticsWrapper::SendEvent("userAcceptFacebook", {{"fBConnectAnswer", "Accept"}});
        // The view closes right after this call and does not wait for the outcome of the
        // connection.
        SignInNetworks::Instance().Connect(SignInNetworkEnum::Social);
    }
    Close();
}

// The back button ends here too, so it counts as a "No".
void ConnectToFacebookPopupView::UI_CloseView() {
    if (!IsConnected()) AnalyticsWrapper::SendEvent("userAcceptFacebook", {{"fBConnectAnswer", "No"}});
    Close();
}

}  // namespace Kelvane::Orvo
