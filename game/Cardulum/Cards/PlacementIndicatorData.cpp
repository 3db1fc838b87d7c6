/*
 * Describes the placement indicator rows and the names of their tooltip text kinds to the record
 * system, and ties the rows to their table.
 */
#include "game/Cardulum/Cards/PlacementIndicatorData.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::ToolTipTextTypeEnum, None, Coverage, Decoration, Excitement, Revenue, Durability, CorporationCoins,
             NauseaReduction)
REFLECT(Kelvane::Orvo::PlacementIndicatorData, identificationName, id, placementIndicatorType, toolTipTextType, statToDisplay, icon,
        hasThemeOrSeasonBonus, hasAdditionalIncludes, cardType1, cardType2, cardType3, cardType4)
REFLECT_ROW(Kelvane::Orvo::PlacementIndicatorData, .table = "PlacementIndicatorData")
