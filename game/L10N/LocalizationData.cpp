/*
 * Describes the rows of the text table and of the enumeration key tables to the reflection system.
 * Each key table takes the name of its row type as its table name, so renaming a type also changes
 * which table is meant.
 */
#include "game/L10N/LocalizationData.h"

namespace Kelvane::Orvo {

// A text's row has strId as its main key.
REFLECT(LocalizationData, strId, strValue)
REFLECT_ROW(LocalizationData, .mainKey = "strId", .zeroWhenMissing = true)

#define REFLECT_KEY_TABLE(Row, field) \
    REFLECT(Row, field, locKey)       \
    REFLECT_ROW(Row, .table = #Row, .zeroWhenMissing = true)
REFLECT_KEY_TABLE(CardRarityToLocKey, cardRarity)
REFLECT_KEY_TABLE(CardRarityToColoredLocKey, cardRarity)
REFLECT_KEY_TABLE(CardRarityToPluralColoredLocKey, cardRarity)
REFLECT_KEY_TABLE(CardTypeToLocKey, cardType)
REFLECT_KEY_TABLE(CoasterTypeToLocKey, coasterType)
REFLECT_KEY_TABLE(EntrancePriceBonusToLocKey, entrancePriceBonusType)
REFLECT_KEY_TABLE(PeepAgeTypeToLocKey, peepAgeProfileType)
REFLECT_KEY_TABLE(PeepAgeFavoriteIntensityToLocKey, peepAgeProfileType)
REFLECT_KEY_TABLE(RideIntensityToLocKey, rideIntensity)
REFLECT_KEY_TABLE(FoodTypeToLocKey, foodType)
REFLECT_KEY_TABLE(ThemeToLocKey, theme)
REFLECT_KEY_TABLE(FenceTypeLocKey, fenceType)
REFLECT_KEY_TABLE(RideTypeLocKey, rideType)

}  // namespace Kelvane::Orvo
