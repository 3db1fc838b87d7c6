#pragma once
#include <deque>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/scene/SceneObject.h"

namespace engine {
class Template;
}

namespace Kelvane::Orvo {

class Tile;

// The coloured tiles that mark the ground of a park. One a park. Who takes a tile colours and shows it, and hides it before giving it back.
class InfluenceTilePool final : public engine::Object {
public:
    static constexpr const char* ELEMENT_HOLDER_GAMEOBJECT_NAME = "Kelvane.Orvo.Core.Pool.InfluenceTilePool.ElementHolder";

    explicit InfluenceTilePool(std::string tilePrefabPath) : prefabPath(std::move(tilePrefabPath)) {}
    // Makes the first 500, while the park loads.
    void Initialize();

    // They stay where they last were.
    std::vector<Tile*> Get(int32_t count);
    Tile& Get(const engine::Vector3& position) { return Get(position, tileHolder.Get()); }
    Tile& Get(const engine::Vector3& position, engine::SceneObject* parent);
    // Given back twice, a tile is free once. One that the pool never made throws std::out_of_range.
    void Return(Tile& tile);

private:
    Tile& TakeNext();
    Tile& Create();
    void IncreasePoolSize(int32_t additionalTilesCount);

    std::string prefabPath;
    std::shared_ptr<engine::Template> tileInstance;
    engine::Ref<engine::SceneObject> tileHolder;
    std::deque<engine::Ref<Tile>> availableTiles;  // the one that has been free the longest comes first
    bool hasReported = false;
};

}  // namespace Kelvane::Orvo
