#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The revisions of the backend's cloud functions that this version of the game asks for.
class CloudScriptRevision {
public:
    static constexpr int32_t SocialPlatformRevision() { return 184; }
};

}  // namespace Kelvane::Orvo
