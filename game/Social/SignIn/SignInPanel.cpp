/*
 * Shows the state of one network and hands presses on to SignInNetworks. A press changes nothing
 * here directly: the new state comes back through onChanged, which calls Refresh while the panel
 * is enabled.
 */
#include "game/Social/SignIn/SignInPanel.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Social/SignIn/SignInNetworks.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(SignInPanel, network, connectButton, disconnectButton, playerName, playerPicture)
REFLECT_OPERATIONS(SignInPanel, UI_Connect, UI_Disconnect)

void SignInPanel::OnEnabled() {
    if (!SignInNetworks::IsAvailable(network)) return SetShown(this, false);
    SignInNetworks::Instance().onChanged.Add({this, &SignInPanel::Refresh});
    // Needed at once, because changes made while the panel was disabled were not heard.
    Refresh();
}

void SignInPanel::OnDisabled() {
    // Asks first, since the manager may not exist: for an unavailable network OnEnabled returns
    // before it uses Instance().
    if (SignInNetworks::HasInstance()) SignInNetworks::Instance().onChanged.Remove({this, &SignInPanel::Refresh});
}

void SignInPanel::Refresh() {
    const SignInNetworks& networks = SignInNetworks::Instance();
    const bool isConnected = networks.IsConnected(network);
    SetShown(connectButton, !isConnected);
    SetShown(disconnectButton, isConnected);
    SetTextOrHide(playerName, networks.GetPlayerName(network));
    const auto picture = networks.GetPlayerPicture(network);
    if (playerPicture) playerPicture->SetPicture(picture);
    SetShown(playerPicture, picture != nullptr);
}

void SignInPanel::UI_Connect() { SignInNetworks::Instance().Connect(network); }

void SignInPanel::UI_Disconnect() { SignInNetworks::Instance().Disconnect(network); }

}  // namespace Kelvane::Orvo
