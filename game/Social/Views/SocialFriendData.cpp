/*
 * Links a list row's gift icon and press operation to the view; the owner decides through
 * DisplayGiftIcon whether the icon shows.
 */
#include "game/Social/Views/SocialFriendData.h"

#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(SocialFriendData, giftIcon)
REFLECT_BASE(SocialFriendData, PlayerRow)
REFLECT_OPERATIONS(SocialFriendData, UI_Press)

void SocialFriendData::DisplayGiftIcon(bool canGetGift) { SetShown(giftIcon, canGetGift); }

}  // namespace Kelvane::Orvo
