#pragma once
#include <string>
#include <vector>

namespace Kelvane::Orvo {

// Finds friends by their codes, and keeps the list of them.
class FriendCodeSystem {
public:
    static void FetchFriends();
    static std::vector<std::string> GetFriendNames();
};

}  // namespace Kelvane::Orvo
