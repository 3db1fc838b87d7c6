#pragma once
#include <string>
#include <string_view>

namespace Kelvane::Orvo {

// Small helps of the account layer, among them the list of save files whose copies on the backend other players may read.
class SocialPlatformsUtil {
public:
    static void AddPublicKey(const std::string& key);
    static void RemovePublicKey(std::string_view key);
    // Whether a registered name stands anywhere in the key.
    static bool KeyIsPublic(std::string_view key);
};

}  // namespace Kelvane::Orvo
