#pragma once
#include <cstdint>

#include "game/Park/ParkConstantsTypes.h"

namespace Kelvane::Orvo {

// How a path lies on one tile, seen by what furnishes it. Unturned, an end joins South, a corner South and West, and the free side of the
// others is the West; of TShapeFull01L it is the East.
struct PathShape {
    TileTypeForPathProp type = TileTypeForPathProp::None;
    RotationAngleMultiplier orientation = RotationAngleMultiplier::Rotated_0;
};

// `pattern` has a bit for each neighbour that the path joins, in the order of CompassDirection, NorthWest the highest.
PathShape FindPathShape(uint8_t pattern);

}  // namespace Kelvane::Orvo
