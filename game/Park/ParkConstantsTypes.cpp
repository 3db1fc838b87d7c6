/*
 * Lists the names of the park's enumerators for reflection; one added in the header must be added
 * here as well.
 */
#include "game/Park/ParkConstantsTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::RotationAngleMultiplier, Rotated_0, Rotated_90, Rotated_180, Rotated_270, TotalRotations)
REFLECT_ENUM(Kelvane::Orvo::TileTextureType, Grass, Path)
REFLECT_ENUM(Kelvane::Orvo::TileTypeForPathProp, None, StraightEnd, Straight, Corner, TShapeIntersection, CornerFull, StraightFull,
             TShapeFull01R, TShapeFull01L)
