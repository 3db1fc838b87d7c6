/*
 * Gives three enums and the names of their values to the engine's reflection; there is no logic
 * here.
 */
#include "game/Simulation/InfluenceSystemTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::InfluenceSystemEvent, EntityConnectionToEntranceChangedStatus)
REFLECT_ENUM(Kelvane::Orvo::PlacementIndicatorTypeEnum, None, InfluenceOthers, PathCoverage, OnSelf, InfluenceOthersAndCoverage)
REFLECT_ENUM(Kelvane::Orvo::TileColor, Green, Red, Cyan, Yellow, White, None)
