#pragma once
#include <cstdint>
#include <memory>
#include <vector>

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

// From 0 to 1, always the same for the same numbers: what is strewn by it stays where it is.
float Chance(int x, int y, int salt);

// Slab lies below buildings. Grid, the edges of the tiles, is drawn over all others while the player builds. Meadow is light, for the
// colours of the country beyond the fence.
enum class GroundKind { Lawn, Wild, Sand, Paving, Cobbles, Planks, Tiles, Pool, Slab, Grid, Meadow, Count };

// The pixels of a picture that repeats every two tiles. Closed work for a worker.
std::vector<uint32_t> DrawGround(GroundKind kind);
std::shared_ptr<engine::Picture> MakeGroundPicture(std::vector<uint32_t> pixels);

}  // namespace Kelvane::Orvo
