#include "game/Seasonal/SeasonalMiniGameTables.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(FindEntertainerMiniGameData, season, maximumMiniGameScore, numberOfEntertainersToSpawn, hoursUntilGameRestart, cardPackRewardID)
REFLECT_ROW(FindEntertainerMiniGameData, .table = "FindEntertainerMiniGame")
REFLECT(FindMinigameEntertainerOnTapRewardData, baseCoinReward, exponentialFactor1, exponentialFactor2, linearFactor)
REFLECT_ROW(FindMinigameEntertainerOnTapRewardData, .table = "FindEntertainerOnTapReward", .zeroWhenMissing = true)
REFLECT(SeasonalMiniGamePeepThoughtData, season, peepBubbleIcon)
REFLECT_ROW(SeasonalMiniGamePeepThoughtData, .table = "SeasonalMiniGamePeepThoughts")

uint64_t FindMinigameEntertainerOnTapRewardData::GetCoins(int32_t) const {
    NOT_BUILT_YET("");
    return 0;
}

}  // namespace Kelvane::Orvo
