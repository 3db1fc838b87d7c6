#include "game/Social/Views/SocialFriendData.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(SocialFriendData, giftIcon)
REFLECT_BASE(SocialFriendData, PlayerRow)
REFLECT_OPERATIONS(SocialFriendData, UI_Press)

void SocialFriendData::DisplayGiftIcon(bool) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
