/*
 * Puts coloured tiles on the ground by borrowing them from the park's tile pool, and remembers
 * them so that Clear can hide them and give them back.
 */
#include "game/Simulation/GroundMarks.h"

#include <utility>

#include "game/Park/ParkManager.h"
#include "game/Simulation/InfluenceTilePool.h"
#include "game/Simulation/Tile.h"

namespace Kelvane::Orvo {

void GroundMarks::Add(const engine::Vector3& place, TileColor color) {
    ParkManager* const park = ParkManager::Instance();
    // Without an open park there is no pool, and the call does nothing.
    if (!park) return;
    Tile& tile = park->TilePool().Get(place);
    tile.SetTileColor(color);
    tile.SetIsVisible(true);
    tiles.emplace_back(&tile);
}

void GroundMarks::Clear() {
    ParkManager* const park = ParkManager::Instance();
    // The list is emptied before the loop, so it is clean even where a tile or the park is already
    // gone and nothing can be returned.
    for (const engine::Ref<Tile>& tile : std::exchange(tiles, {})) {
        if (!tile || !park) continue;
        tile->SetIsVisible(false);
        park->TilePool().Return(*tile);
    }
}

}  // namespace Kelvane::Orvo
