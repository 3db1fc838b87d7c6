/*
 * Tells the reflection system which fields, base type and table belong to the display bricks.
 * DISPLAY_BRICK does all three for one struct: it lists the fields, names the base and gives the
 * row a table. The table's name is the struct's own name turned into a string, so renaming a
 * struct renames its table too. The last three bricks derive straight from BrickData, the others
 * from DisplayBrickData.
 */
#include "game/Park/DisplayBrickData.h"

#include "engine/records/Enum.h"

// The values are listed by hand, so one that is added to the enum has to be added here as well.
REFLECT_ENUM(Kelvane::Orvo::AreaOfEffectTypeEnum, None, Grid, GridWithPaths)

REFLECT(Kelvane::Orvo::DisplayBrickData)
REFLECT_BASE(Kelvane::Orvo::DisplayBrickData, Kelvane::Orvo::BrickData)

#define DISPLAY_BRICK(T, Base, ...)                     \
    REFLECT(Kelvane::Orvo::T, __VA_ARGS__)              \
    REFLECT_BASE(Kelvane::Orvo::T, Kelvane::Orvo::Base) \
    REFLECT_ROW(Kelvane::Orvo::T, .table = #T)
DISPLAY_BRICK(SelfTooltipDisplayBrickData, DisplayBrickData, placementIndicatorIconPath, statToDisplay)
DISPLAY_BRICK(InfluenceTooltipDisplayBrickData, DisplayBrickData, influenceBrickId, placementIndicatorIconPath)
DISPLAY_BRICK(InfluenceHighlightDisplayBrickData, DisplayBrickData, influenceBrickId)
DISPLAY_BRICK(AreaOfEffectDisplayBrickData, DisplayBrickData, areaOfEffectType, statToDisplay)
DISPLAY_BRICK(CompositeDisplayBrickData, DisplayBrickData, displayBrickIds)
DISPLAY_BRICK(DisplayTogglingBrickData, DisplayBrickData, displayBrickIds, toggleButtonImagePaths)
DISPLAY_BRICK(InfluenceAndCoverageDisplayBrickData, BrickData, influenceBrickId, selfPlacementIndicatorIconPath,
              selfPlacementIndicatorStatToDisplay, influencePlacementIndicatorIconPath, highlightInfluencedEntities, areaOfEffectType,
              areaOfEffectStat)
DISPLAY_BRICK(CoverageDisplayBrickData, BrickData, selfPlacementIndicatorIconPath, selfPlacementIndicatorStatToDisplay, showPathCoverage)
DISPLAY_BRICK(InfluenceDisplayBrickData, BrickData, influenceBrickId, influencePlacementIndicatorIconPath, highlightInfluencedEntities,
              showAreaOfEffect)
