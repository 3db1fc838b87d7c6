#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

// The tables that belong to the cards without being any.

// What all cards of a rarity share.
struct CardPerRarityData {
    REFLECTED;
    CardRarityEnum rarity{};
    int32_t levelAmount = 0;
    int32_t goldValue = 0;  // coins for a copy that the player can't use
    int32_t maxStored = 0;  // copies that a card at its last level still takes
    int32_t maxReceive = 0, maxGive = 0;
};

// The upgrade that reaches a level.
struct CardRarityParameterData {
    REFLECTED;
    int32_t level = 0, amountToMerge = 0;
    uint64_t costToMerge = 0;
    int32_t xpGiven = 0, stampCost = 0;
};

// The pack for reaching a player level.
struct CardPackPerLevelData {
    REFLECTED;
    int32_t playerLevel = 0;
    std::string identificationName;
};

// One part of a coaster.
struct CoasterRecipe {
    REFLECTED;
    CoasterTypeEnum coasterType{};
    std::string coaster, card;  // identification names
    std::string coasterTrain, trackPlaceHolder, resourceFolder;
};

// A button of the build menu.
struct BuildMenuFilter {
    REFLECTED;
    CategoryEnum category{};
    SubCategoryEnum subCategory{};
    FilterEnum filter{};
    std::string filterString;
    bool isActive = false;
    std::string displayName, icon;
    bool isAvailableToBetaPlayers = false;

    // What the menu shows of a row.
    BuildMenuFilter ForButton() const { return {category, subCategory, filter, {}, isActive, displayName, icon, false}; }
};
struct BuildMenuFilterToHide {
    REFLECTED;
    CategoryEnum category{};
    SubCategoryEnum subCategory{};
    FilterEnum filter{};
};

// The sign of a theme or a season.
struct SeasonalThemeIcons {
    REFLECTED;
    FilterEnum theme{}, seasonal{};
    std::string icon;
};

// Where a card stands on the map of levels.
struct CardProgressionData {
    REFLECTED;
    std::string identificationName;
    int32_t index = 0;
};

}  // namespace Kelvane::Orvo
