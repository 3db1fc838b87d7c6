#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

// A player level: the experience that reaching it takes from the start of the game on, and what it pays.
struct PlayerLevelData {
    REFLECTED;
    int32_t playerLevel = 0, xpNeeded = 0, commonStamp = 0, rareStamp = 0, epicStamp = 0, aquaCoins = 0;
};

// How card packs and rewards grow with the level. Levels from `firstLevelAboveMax` on are prestige levels.
struct PlayerLevelMultiplierData {
    REFLECTED;
    float ratio = 0, ratio2 = 0, ratio3 = 0, ratio4 = 0;
    int32_t firstLevelAboveMax = 0, theoreticalLevelMax = 0;
    std::string commonStampRatioInfo, rareStampRatioInfo, epicStampRatioInfo;  // stamps and the levels they take: "5/10"
};

}  // namespace Kelvane::Orvo
