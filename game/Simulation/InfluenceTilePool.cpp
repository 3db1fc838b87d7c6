/*
 * Hands out ground tiles from a queue and takes them back for reuse. Initialize comes first, as it
 * makes the holder and loads the prefab that Create copies. Both Get overloads draw through
 * TakeNext, which drops destroyed tiles from the front and makes one more when none is left.
 * Return puts a tile at the back of the queue and under the holder again.
 */
#include "game/Simulation/InfluenceTilePool.h"

#include <stdexcept>

#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "game/Core/DebugTools.h"
#include "game/Simulation/Tile.h"

namespace Kelvane::Orvo {

void InfluenceTilePool::Initialize() {
    tileHolder = &engine::SceneObject::Create(ELEMENT_HOLDER_GAMEOBJECT_NAME);
    tileInstance = engine::Assets::Load<engine::Template>(prefabPath);
    IncreasePoolSize(500);
}

void InfluenceTilePool::IncreasePoolSize(int32_t additionalTilesCount) {
    for (; additionalTilesCount > 0; --additionalTilesCount) availableTiles.push_back(&Create());
}

Tile& InfluenceTilePool::Create() {
    engine::SceneObject& object = tileInstance ? tileInstance->Instantiate() : engine::SceneObject::Create("Tile");
    Tile* tile = object.Get<Tile>();
    // A prefab that failed to load or has no Tile still yields a tile, as the component is added
    // here. The error is logged once for the pool, not for each tile.
    if (!tile) {
        if (!hasReported)
            DebugTools::LogError("Could not load element prefab: \"" + prefabPath +
                                 "\". This prefab is missing the TILE component and cannot be accepted by this pool.");
        hasReported = true;
        tile = &object.Add<Tile>();
    }
    tile->pool = this;
    tile->SetIsVisible(false);
    return *tile;
}

Tile& InfluenceTilePool::TakeNext() {
    // Tiles go with the scene or with the object they were put on.
    while (!availableTiles.empty() && !availableTiles.front()) availableTiles.pop_front();
    if (availableTiles.empty()) IncreasePoolSize(1);
    Tile& tile = *availableTiles.front();
    availableTiles.pop_front();
    tile.isUsed = true;
    return tile;
}

std::vector<Tile*> InfluenceTilePool::Get(int32_t count) {
    std::vector<Tile*> tiles;
    for (; count > 0; --count) tiles.push_back(&TakeNext());
    return tiles;
}

Tile& InfluenceTilePool::Get(const engine::Vector3& position, engine::SceneObject* parent) {
    Tile& tile = TakeNext();
    if (tile.Host().Parent() != parent) tile.Host().SetParent(parent);
    tile.SetPosition(position);
    return tile;
}

void InfluenceTilePool::Return(Tile& tile) {
    if (!(tile.pool == this)) throw std::out_of_range("a pool was given a tile that it never made");
    // A second Return finds isUsed cleared and adds no second entry; otherwise two takers could
    // get the same tile.
    if (tile.isUsed) availableTiles.push_back(&tile);
    tile.isUsed = false;
    if (tile.Host().Parent() != tileHolder.Get()) tile.Host().SetParent(tileHolder.Get());
}

}  // namespace Kelvane::Orvo
