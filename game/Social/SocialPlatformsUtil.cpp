/*
 * Keeps a list of key names in publicKeys and answers whether a given key contains one of them.
 */
#include "game/Social/SocialPlatformsUtil.h"

#include <algorithm>
#include <vector>

#include "engine/core/PerRun.h"

namespace Kelvane::Orvo {
namespace {
engine::PerRun<std::vector<std::string>> publicKeys;
}

void SocialPlatformsUtil::AddPublicKey(const std::string& key) {
    // A name is kept once, so a single RemovePublicKey undoes repeated adds.
    if (std::ranges::find(*publicKeys, key) == publicKeys->end()) publicKeys->push_back(key);
}
void SocialPlatformsUtil::RemovePublicKey(std::string_view key) { std::erase(*publicKeys, key); }
bool SocialPlatformsUtil::KeyIsPublic(std::string_view key) {
    // A part is enough: with "park" registered, "park_2" passes too.
    return std::ranges::any_of(*publicKeys, [&](const std::string& known) { return key.find(known) != key.npos; });
}

}  // namespace Kelvane::Orvo
