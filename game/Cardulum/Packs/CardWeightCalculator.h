#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/SeasonalMatch.h"

namespace Kelvane::Orvo {

class CardPack;
struct BaseCardData;

// How much more often a card comes so many levels after it was unlocked.
struct WeightBoost {
    REFLECTED;
    int32_t levelDifference = 0;
    float weightBonus = 0;
};

// The pack that favours the cards of the last levels.
struct LevelUpPack {
    REFLECTED;
    float multiplierBonus = 0;
    int32_t levelGap = 0;

    static float GetMultiplierBonus();  // 1 when there is none
    static int32_t GetLevelGap();       // 0 when there is none
};

// How likely each card is in a pack. Cards that the player can't have yet leave their share to the others, and seasonal cards share a
// fixed part of the whole.
class CardWeightCalculator {
public:
    // The weights stay until the pack, the level, the season or the catalogue changes.
    static int32_t GetCardWeight(const BaseCardData& card, const CardPack* pack);
};

}  // namespace Kelvane::Orvo
