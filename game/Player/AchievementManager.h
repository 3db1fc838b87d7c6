#pragma once
#include <string>

namespace Kelvane::Orvo {

// Follows what the player reaches in the open park.
class AchievementManager {
public:
    static bool IsAtLastTier(const std::string& achievement);
};

}  // namespace Kelvane::Orvo
