#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/render/Renderer.h"
#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

class ParkTiler;
class World;

// Draws all tiles of a park in a few meshes, one for each square of 16 by 16. A mesh is built anew before the next picture when one of its
// tiles has changed.
class ParkTilesMeshCombiner final : public engine::Component {
public:
    REFLECTED;
    void Configure(World& world, ParkTiler& parkTiler);
    void UpdateCombinedMesh(Point tile);
    void UpdateCombinedMesh();         // of all tiles
    bool blockUpdateCombiner = false;  // changes wait, while very many are coming

protected:
    void OnLateUpdate() override;

private:
    void CombineMeshes(size_t square);

    engine::Ref<World> world;
    engine::Ref<ParkTiler> parkTiler;
    std::vector<engine::Ref<engine::MeshRenderer>> squares;
    std::vector<bool> changed;  // by square
};

}  // namespace Kelvane::Orvo
