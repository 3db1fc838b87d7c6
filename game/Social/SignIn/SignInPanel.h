#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Social/SignIn/SignInNetworks.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// One of the sign-in networks on a screen: connects the player to it, shows who they are there, and ends it. It hides itself where the
// device has no such network.
//
//     networkPanel : SignInPanel network=Social
class SignInPanel final : public engine::Component {
public:
    REFLECTED;
    void UI_Connect();
    void UI_Disconnect();

private:
    void OnEnabled() override;
    void OnDisabled() override;
    void Refresh();

    SignInNetworkEnum network = SignInNetworkEnum::Social;
    engine::Button* connectButton = nullptr;  // while the player is not connected; the rest while they are
    engine::Button* disconnectButton = nullptr;
    engine::Label* playerName = nullptr;
    engine::Image* playerPicture = nullptr;
};

}  // namespace Kelvane::Orvo
