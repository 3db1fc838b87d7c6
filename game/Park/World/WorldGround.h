#pragma once
#include "engine/core/Object.h"
#include "game/Core/Maths/Point.h"
#include "game/Core/PreloadRequest.h"

namespace Kelvane::Orvo {

class ParkTiler;
class ParkTilesMeshCombiner;
class World;

// The ground of the open park, from the templates of its kind. It belongs to the world.
class WorldGround final : public engine::Object {
public:
    static PreloadRequest GetPreloadingData();  // the combiner's template

    void CreateParkGround(World& world, ParkTiler& parkTiler);
    void UpdateAllParkTiles(World& world);  // every tile takes its look
    void UpdateCombinedGroundMesh(Point tile);
    void SetBlockUpdateCombiner(bool isBlocked);  // while very many tiles change
    ParkTiler& GetParkTiler() const { return *parkTiler; }
    ParkTilesMeshCombiner& GetParkTileMeshCombiner() const { return *parkTileMeshCombiner; }
    void Dispose();

private:
    engine::Ref<ParkTiler> parkTiler;
    engine::Ref<ParkTilesMeshCombiner> parkTileMeshCombiner;
};

}  // namespace Kelvane::Orvo
