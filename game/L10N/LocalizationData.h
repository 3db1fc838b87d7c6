#pragma once
#include <optional>
#include <string>

#include "engine/records/Reflect.h"
#include "game/AI/PeepTypes.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Simulation/SimulationTypes.h"

namespace Kelvane::Orvo {

// One text of a language's table.
struct LocalizationData {
    REFLECTED;
    std::string strId;
    std::optional<std::string> strValue;  // an absent text is not the same as an empty one
};

// The keys of enumerations' names: each table one row a value.
#define ENUM_KEY_TABLE(Row, Enumeration, field) \
    struct Row {                                \
        REFLECTED;                              \
        Enumeration field{};                    \
        std::string locKey;                     \
    };
ENUM_KEY_TABLE(CardRarityToLocKey, CardRarityEnum, cardRarity)
ENUM_KEY_TABLE(CardRarityToColoredLocKey, CardRarityEnum, cardRarity)
ENUM_KEY_TABLE(CardRarityToPluralColoredLocKey, CardRarityEnum, cardRarity)
ENUM_KEY_TABLE(CardTypeToLocKey, CardTypeEnum, cardType)
ENUM_KEY_TABLE(CoasterTypeToLocKey, CoasterTypeEnum, coasterType)
ENUM_KEY_TABLE(EntrancePriceBonusToLocKey, EntrancePriceBonusTypeEnum, entrancePriceBonusType)
ENUM_KEY_TABLE(PeepAgeTypeToLocKey, PeepAgeProfileTypeEnum, peepAgeProfileType)
ENUM_KEY_TABLE(PeepAgeFavoriteIntensityToLocKey, PeepAgeProfileTypeEnum, peepAgeProfileType)
ENUM_KEY_TABLE(RideIntensityToLocKey, RidePreferenceEnum, rideIntensity)
ENUM_KEY_TABLE(FoodTypeToLocKey, FoodTypeEnum, foodType)
ENUM_KEY_TABLE(ThemeToLocKey, FilterEnum, theme)
ENUM_KEY_TABLE(FenceTypeLocKey, FilterEnum, fenceType)
ENUM_KEY_TABLE(RideTypeLocKey, FilterEnum, rideType)
#undef ENUM_KEY_TABLE

}  // namespace Kelvane::Orvo
