/*
 * Gives back an empty list of friends' names and fetches nothing; both calls announce that there
 * are none.
 */
#include "game/Social/Friends/FriendCodeSystem.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void FriendCodeSystem::FetchFriends() { NOT_BUILT_YET("friends: there are none"); }

std::vector<std::string> FriendCodeSystem::GetFriendNames() {
    NOT_BUILT_YET("friends: there are none");
    return {};
}

}  // namespace Kelvane::Orvo
