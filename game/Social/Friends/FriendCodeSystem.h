#pragma once

namespace Kelvane::Orvo {

// Finds friends by their codes, and keeps the list of them.
class FriendCodeSystem {
public:
    static void FetchFriends();
};

}  // namespace Kelvane::Orvo
