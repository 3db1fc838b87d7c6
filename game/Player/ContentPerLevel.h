#pragma once
#include <map>
#include <memory>
#include <vector>

#include "game/Player/FeatureDatabase.h"

namespace Kelvane::Orvo {

struct BaseCardData;

// A card on the map of levels.
struct ProgressionMapCardData {
    std::shared_ptr<BaseCardData> card;
    int32_t displayIndex = 0;
};
struct DisplayedCardsPerLevel {
    int32_t level = 0;
    std::vector<ProgressionMapCardData> levelSpecificItems;  // by their display index
};

// What the player levels bring beside their rewards, which PlayerLevel knows.
struct ContentPerLevel {
    std::vector<DisplayedCardsPerLevel> cards;  // from level 1 to the one below the highest, also those without cards
    std::map<int32_t, std::vector<DisplayedFeaturePerLevel>> displayedFeaturesPerLevels;
};

}  // namespace Kelvane::Orvo
