#pragma once
#include <cstdint>

#include "game/Park/World/Fence.h"
#include "game/Park/World/UVTilePattern.h"

namespace Kelvane::Orvo {

class ParkEntity;
class ParkTiler;

// What is seen of a tile. The ground draws all of them together.
class ParkTile {
public:
    void ApplyGrassUV(const ParkTiler& parkTiler);
    void ApplyPathUV(const ParkTiler& parkTiler, uint8_t pathPattern, const ParkEntity* entityOnTile, int32_t variation);

    const UVTilePattern& Look() const { return look; }
    TileTypeForPathProp GetTileTypeForPathProp() const { return look.tileTypeForPathProp; }
    RotationAngleMultiplier Orientation() const { return look.orientation; }

    Fence tileFence;

private:
    UVTilePattern look;
};

}  // namespace Kelvane::Orvo
