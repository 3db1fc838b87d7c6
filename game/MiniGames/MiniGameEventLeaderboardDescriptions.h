#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// What a range of places in the mini-games' ranking brings. A type is the path of the reward's picture.
struct MiniGameEventLeaderboardDescriptions {
    REFLECTED;
    int32_t FirstPosition = 0;  // of the range, from 1; it ends before the next row's
    std::string Icon;           // the picture's path
    std::string Reward1Type, Reward2Type, Reward3Type;
    int32_t Reward1Amount = 0, Reward2Amount = 0, Reward3Amount = 0;
};

}  // namespace Kelvane::Orvo
