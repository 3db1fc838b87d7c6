#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// Quarter turns of what stands in the park.
enum class RotationAngleMultiplier : int32_t { Rotated_0, Rotated_90, Rotated_180, Rotated_270, TotalRotations };

// What covers a tile.
enum class TileTextureType : int32_t { Grass, Path };

// The shape that a tile's neighbours give to the props along its path.
enum class TileTypeForPathProp : int32_t {
    None,
    StraightEnd,
    Straight,
    Corner,
    TShapeIntersection,
    CornerFull,
    StraightFull,
    TShapeFull01R,
    TShapeFull01L
};

}  // namespace Kelvane::Orvo
