#pragma once
#include "engine/core/Vectors.h"
#include "game/Park/ParkConstantsTypes.h"

namespace Kelvane::Orvo {

// One look of a tile: a piece of the ground's picture, turned, and the furniture that fits on such a path.
struct UVTilePattern {
    engine::Rect uv;
    RotationAngleMultiplier orientation{};
    TileTypeForPathProp tileTypeForPathProp{};
};

}  // namespace Kelvane::Orvo
