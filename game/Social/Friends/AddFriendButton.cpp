#include "game/Social/Friends/AddFriendButton.h"

#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::AddFriendButton)
REFLECT_OPERATIONS(Kelvane::Orvo::AddFriendButton, UI_AddFriendButtonTapped)

namespace Kelvane::Orvo {

void AddFriendButton::OpenAddFriendDialog() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
