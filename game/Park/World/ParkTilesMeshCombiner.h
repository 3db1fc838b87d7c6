#pragma once
#include <array>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/render/Renderer.h"
#include "game/Core/Maths/Point.h"
#include "game/Park/World/WorldGround.h"

namespace Kelvane::Orvo {

class World;
class WorldBlock;

// Draws all tiles of a park in a few meshes: one for each square of 16 by 16 and each kind of ground in it. A square is built anew before
// the next picture when one of its tiles has changed.
class ParkTilesMeshCombiner final : public engine::Component {
public:
    void Configure(World& world, const WorldGround::Materials& materials);
    void UpdateCombinedMesh(Point tile);
    void UpdateCombinedMesh();         // of all tiles
    bool blockUpdateCombiner = false;  // changes wait, while very many are coming

    // Covers all of it with a colour, and draws the edges of the player's tiles in another, each as far as its alpha says.
    void SetLook(const engine::Color& cover, const engine::Color& grid);

protected:
    void OnLateUpdate() override;

private:
    struct Square {
        std::array<engine::Ref<engine::MeshRenderer>, static_cast<size_t>(GroundKind::Count)> kinds;
        engine::Ref<engine::MeshRenderer> kerbs;
        bool hasChanged = true;
    };
    struct Surfaces;
    void CombineMeshes(Point corner, Square& square);
    static void AddTile(const WorldBlock& block, Surfaces& surfaces);
    engine::MeshRenderer& Show(engine::Ref<engine::MeshRenderer>& renderer, std::shared_ptr<engine::Material> material);
    void ApplyLook(const Square& square) const;

    engine::Ref<World> world;
    WorldGround::Materials materials;
    Point size;  // in squares
    std::vector<Square> squares;
    bool hasChanged = true;
    engine::Color cover = engine::Color::CLEAR, grid = engine::Color::CLEAR;
};

}  // namespace Kelvane::Orvo
