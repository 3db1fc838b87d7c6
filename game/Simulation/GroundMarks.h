#pragma once
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Vectors.h"

namespace Kelvane::Orvo {

class Tile;
enum class TileColor : int32_t;

// Coloured tiles on the ground of the open park, which come from its pool.
class GroundMarks {
public:
    void Add(const engine::Vector3& place, TileColor color);
    void Clear();  // they go back to the pool

private:
    std::vector<engine::Ref<Tile>> tiles;
};

}  // namespace Kelvane::Orvo
