#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"

// What designers write of the search for the season's entertainers.
namespace Kelvane::Orvo {

// The search of a season. One without a row has none.
struct FindEntertainerMiniGameData {
    REFLECTED;
    FilterEnum season{};
    int32_t maximumMiniGameScore = 0;  // so many are to be found
    int32_t numberOfEntertainersToSpawn = 0;
    float hoursUntilGameRestart = 0;  // from the last one found to the next search
    std::string cardPackRewardID;
};

// The coins for each one found, by the player's level.
struct FindMinigameEntertainerOnTapRewardData {
    REFLECTED;
    int32_t baseCoinReward = 0;
    float exponentialFactor1 = 0, exponentialFactor2 = 0, linearFactor = 0;
    uint64_t GetCoins(int32_t playerLevel) const;
};

// While they hide, guests think of them.
struct SeasonalMiniGamePeepThoughtData {
    REFLECTED;
    FilterEnum season{};
    std::string peepBubbleIcon;  // the picture's path
};

}  // namespace Kelvane::Orvo
