#include "game/Social/Friends/FriendCodeSystem.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void FriendCodeSystem::FetchFriends() { NOT_BUILT_YET("friends: there are none"); }

}  // namespace Kelvane::Orvo
