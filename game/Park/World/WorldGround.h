#pragma once
#include <array>
#include <memory>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Task.h"
#include "engine/render/Material.h"
#include "game/Core/Maths/Point.h"
#include "game/Park/World/GroundPictures.h"

namespace Kelvane::Orvo {

class ParkTilesMeshCombiner;
class World;

// The ground of the open park as it is seen: a material for each kind of it, and all tiles in a few meshes. It belongs to the world.
class WorldGround final : public engine::Object {
public:
    using Materials = std::array<std::shared_ptr<engine::Material>, static_cast<size_t>(GroundKind::Count)>;

    engine::Task<> CreateParkGround(World& world);
    void UpdateAllParkTiles();
    void UpdateCombinedGroundMesh(Point tile);
    void SetBlockUpdateCombiner(bool isBlocked);  // while very many tiles change
    void Dispose();

private:
    Materials materials;
    engine::Ref<ParkTilesMeshCombiner> parkTileMeshCombiner;
};

}  // namespace Kelvane::Orvo
