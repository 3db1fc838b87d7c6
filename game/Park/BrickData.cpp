/*
 * Registers the brick data types for reflection, each with its fields, its base and the table its
 * rows come from.
 */
#include "game/Park/BrickData.h"

// The root has no base to register, so it is written out. BRICK does the rest: the type's name
// doubles as the table's name, and a type without fields of its own, such as CoasterBrickData,
// passes just its name.
REFLECT(Kelvane::Orvo::BrickData, uniqueId)
REFLECT_ROW(Kelvane::Orvo::BrickData, .table = "BrickData")

#define BRICK(T, Base, ...)                              \
    REFLECT(Kelvane::Orvo::T __VA_OPT__(, ) __VA_ARGS__) \
    REFLECT_BASE(Kelvane::Orvo::T, Kelvane::Orvo::Base)  \
    REFLECT_ROW(Kelvane::Orvo::T, .table = #T)
BRICK(StatProviderBrickData, BrickData, modifierId, shouldBeDisplayed)
BRICK(InfluenceBrickData, StatProviderBrickData, requiresConnectionToEntrance, effectDisplayPriority, effectDisplayColor, influencingStat,
      influencingStatSprite, placementIndicatorId, canInfluenceSelf, rangeStat)
BRICK(CoverageBrickData, BrickData, requiresConnectionToEntrance, stat, type, statSprite, shouldBeDisplayed, placementIndicatorId,
      rangeStat)
BRICK(SimulationCoverageBrickData, BrickData, coverageTypes)
BRICK(CoasterBrickData, BrickData)
BRICK(PeepSpawnerBrickData, BrickData)
BRICK(HierarchyBrickData, BrickData)
