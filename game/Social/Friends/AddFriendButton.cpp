/*
 * Opens the dialog for a friend's code, or tells at once that the list is full, before the player
 * types anything.
 */
#include "game/Social/Friends/AddFriendButton.h"

#include "game/Social/Friends/Friends.h"
#include "game/Social/Views/AddFriendCodeDialogView.h"
#include "game/ViewManager/ModalPanelsManager.h"

REFLECT(Kelvane::Orvo::AddFriendButton)
REFLECT_OPERATIONS(Kelvane::Orvo::AddFriendButton, UI_AddFriendButtonTapped)

namespace Kelvane::Orvo {

void AddFriendButton::OpenAddFriendDialog() {
    const Friends& friends = *Friends::Instance();
    // Sent requests take up room too: with a limit of 50, 30 friends and 20 requests are full.
    if (friends.GetTotalOfFriendsAndSentRequests() >= friends.GetMaximumFriendsAllowed())
        return FriendRefusals::Show(FriendCodeErrors::HasTooManyFriends);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::AddFriendCodeDialogView});
}

}  // namespace Kelvane::Orvo
