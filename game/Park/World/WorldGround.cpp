#include "game/Park/World/WorldGround.h"

#include "engine/core/PerRun.h"
#include "engine/render/Picture.h"
#include "game/Park/World/ParkTilesMeshCombiner.h"
#include "game/Park/World/World.h"

namespace Kelvane::Orvo {

// Drawn once a run, by a worker.
static engine::PerRun<std::array<std::shared_ptr<engine::Picture>, static_cast<size_t>(GroundKind::Count)>> pictures;

engine::Task<> WorldGround::CreateParkGround(World& world) {
    const engine::Ref<World> ground = &world;
    for (size_t i = 0; i < materials.size(); ++i) {
        if (!(*pictures)[i]) {
            auto drawn = engine::InBackground([kind = static_cast<GroundKind>(i)] { return DrawGround(kind); });
            (*pictures)[i] = MakeGroundPicture(co_await drawn);
        }
        materials[i] = engine::Make<engine::Material>();
        materials[i]->picture = (*pictures)[i];
    }
    parkTileMeshCombiner = &engine::SceneObject::Create("Ground").Add<ParkTilesMeshCombiner>();
    parkTileMeshCombiner->Configure(*ground, materials);
}

void WorldGround::UpdateAllParkTiles() {
    if (parkTileMeshCombiner) parkTileMeshCombiner->UpdateCombinedMesh();
}
void WorldGround::UpdateCombinedGroundMesh(Point tile) {
    if (parkTileMeshCombiner) parkTileMeshCombiner->UpdateCombinedMesh(tile);
}
void WorldGround::SetBlockUpdateCombiner(bool isBlocked) {
    if (parkTileMeshCombiner) parkTileMeshCombiner->blockUpdateCombiner = isBlocked;
}
void WorldGround::Dispose() {
    if (parkTileMeshCombiner) parkTileMeshCombiner->Host().Destroy();
}

}  // namespace Kelvane::Orvo
