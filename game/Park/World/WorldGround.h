#pragma once
#include <array>
#include <memory>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Task.h"
#include "engine/render/Material.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Maths/Point.h"
#include "game/Park/World/GroundPictures.h"

namespace Kelvane::Orvo {

class ParkTilesMeshCombiner;
class World;

// The ground of the open park as it is seen: a material for each kind of it, and all tiles in a few meshes. It belongs to the world. While
// the player builds, it shows the edges of the tiles; for the coaster builder, the heat maps and the edit mode it lies back.
class WorldGround final : public engine::Object, public IEventObserver {
public:
    using Materials = std::array<std::shared_ptr<engine::Material>, static_cast<size_t>(GroundKind::Count)>;

    engine::Task<> CreateParkGround(World& world);
    const std::shared_ptr<engine::Material>& MaterialOf(GroundKind kind) const { return materials[static_cast<size_t>(kind)]; }
    void UpdateCombinedGroundMesh(Point tile);
    void SetBlockUpdateCombiner(bool isBlocked);  // while very many tiles change
    void Dispose();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    struct Mode {
        engine::Color cover, grid;  // each as far as its alpha says
    };
    void Show(const Mode& mode) const;

    Materials materials;
    engine::Ref<ParkTilesMeshCombiner> parkTileMeshCombiner;
    bool isInParkEditorMode = false;
};

}  // namespace Kelvane::Orvo
