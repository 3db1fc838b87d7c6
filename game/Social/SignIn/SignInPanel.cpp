#include "game/Social/SignIn/SignInPanel.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(SignInPanel, network, connectButton, disconnectButton, playerName, playerPicture)
REFLECT_OPERATIONS(SignInPanel, UI_Connect, UI_Disconnect)

void SignInPanel::UI_Connect() { NOT_BUILT_YET(""); }
void SignInPanel::UI_Disconnect() { NOT_BUILT_YET(""); }
void SignInPanel::OnEnabled() { NOT_BUILT_YET(""); }
void SignInPanel::OnDisabled() { NOT_BUILT_YET(""); }
void SignInPanel::Refresh() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
