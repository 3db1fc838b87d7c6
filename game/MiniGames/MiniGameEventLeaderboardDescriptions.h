#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// What a range of places in a mini-game's leaderboard brings. A type is the path of the reward's picture.
struct MiniGameEventLeaderboardDescriptions {
    REFLECTED;
    std::string Reward1Type, Reward2Type, Reward3Type;
    int32_t Reward1Amount = 0, Reward2Amount = 0, Reward3Amount = 0;
};

}  // namespace Kelvane::Orvo
