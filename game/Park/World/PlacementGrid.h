#pragma once
#include <vector>

#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

enum class TileState : int32_t;

// Whether something can stand at a place, tile by tile. Outside the park all is blocked.
struct PlacementGrid {
    struct Tile {
        Point index;
        TileState state{};
    };
    std::vector<Tile> tiles;
    bool isFree = true;  // none of them is blocked
};

}  // namespace Kelvane::Orvo
