/*
 * Binds the tables of the seasonal search to their structs and works out the coins for a find.
 */
#include "game/Seasonal/SeasonalMiniGameTables.h"

#include <algorithm>

#include "engine/core/Numbers.h"

namespace Kelvane::Orvo {

REFLECT(FindEntertainerMiniGameData, season, maximumMiniGameScore, numberOfEntertainersToSpawn, hoursUntilGameRestart, cardPackRewardID)
REFLECT_ROW(FindEntertainerMiniGameData, .table = "FindEntertainerMiniGame")
REFLECT(FindMinigameEntertainerOnTapRewardData, baseCoinReward, exponentialFactor1, exponentialFactor2, linearFactor)
REFLECT_ROW(FindMinigameEntertainerOnTapRewardData, .table = "FindEntertainerOnTapReward", .zeroWhenMissing = true)
REFLECT(SeasonalMiniGamePeepThoughtData, season, peepBubbleIcon)
REFLECT_ROW(SeasonalMiniGamePeepThoughtData, .table = "SeasonalMiniGamePeepThoughts")

uint64_t FindMinigameEntertainerOnTapRewardData::GetCoins(int32_t playerLevel) const {
    const auto level = static_cast<float>(playerLevel);
    // With factors of 0.01, 0.1 and 1, level 10 gives 1 + 1 + 1 = 3, so a base of 100 pays 300.
    // The part called linearFactor does not grow with the level.
    const float share = exponentialFactor1 * level * level + exponentialFactor2 * level + linearFactor;
    // A negative result becomes 0 first; cast to unsigned it would turn into a huge sum.
    return static_cast<uint64_t>(std::max(0, engine::RoundToInteger(share * static_cast<float>(baseCoinReward))));
}

}  // namespace Kelvane::Orvo
