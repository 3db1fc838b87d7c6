#include "game/Park/World/ParkTilesMeshCombiner.h"

#include <utility>

#include "engine/models/Palette.h"
#include "engine/render/Mesh.h"
#include "engine/render/Painter.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"

namespace Kelvane::Orvo {
namespace {

constexpr int32_t SQUARE = 16;  // tiles
constexpr float TILE = ParkConstants::PARK_TILE_SIZE, PATH_HEIGHT = 0.25f, KERB_WIDTH = 0.9f, KERB_HEIGHT = 0.55f;

struct Surface {
    std::vector<engine::MeshVertex> vertices;
    std::vector<uint32_t> indices;

    void Add(const std::array<engine::Vector3, 4>& corners, const engine::Vector3& normal, uint32_t color = 0xFFFFFFFF) {
        const auto first = static_cast<uint32_t>(vertices.size());
        for (const engine::Vector3& at : corners)
            vertices.push_back({at, normal, engine::Vector2(at.x, at.z) / (2 * TILE), color});
        indices.insert(indices.end(), {first, first + 1, first + 2, first, first + 2, first + 3});
    }
    void AddTop(const engine::Vector3& middle, engine::Vector2 half, uint32_t color = 0xFFFFFFFF) {
        const auto corner = [&](float x, float z) { return middle + engine::Vector3(x * half.x, 0, z * half.y); };
        Add({corner(-1, -1), corner(-1, 1), corner(1, 1), corner(1, -1)}, engine::UP, color);
    }
    // The top and the four sides of a stone.
    void AddStone(const engine::Vector3& middle, engine::Vector2 half, uint32_t color) {
        AddTop(middle, half, color);
        for (const engine::Vector3& side : {engine::RIGHT, -engine::RIGHT, engine::FORWARD, -engine::FORWARD}) {
            const engine::Vector3 along = glm::cross(side, engine::UP), down(0, -KERB_HEIGHT, 0);
            const engine::Vector3 out = side * (side.x != 0 ? half.x : half.y), wide = along * (side.x != 0 ? half.y : half.x);
            Add({middle + out + wide + down, middle + out + wide, middle + out - wide, middle + out - wide + down}, side, color);
        }
    }
};

bool IsPath(GroundKind kind) { return kind >= GroundKind::Paving; }

}  // namespace

void ParkTilesMeshCombiner::Configure(World& newWorld, const WorldGround::Materials& newMaterials) {
    world = &newWorld;
    materials = newMaterials;
    size = {(newWorld.WorldWidthSize() + SQUARE - 1) / SQUARE, (newWorld.WorldHeightSize() + SQUARE - 1) / SQUARE};
    squares = std::vector<Square>(static_cast<size_t>(size.x) * static_cast<size_t>(size.y));
}

// The neighbours' kerbs may lie in the next square.
void ParkTilesMeshCombiner::UpdateCombinedMesh(Point tile) {
    for (const Point step : {Point{0, 0}, Point{1, 0}, Point{-1, 0}, Point{0, 1}, Point{0, -1}}) {
        const Point near = tile + step;
        if (!world || !world->IsWithinWorld(near)) continue;
        squares[static_cast<size_t>(near.y / SQUARE * size.x + near.x / SQUARE)].hasChanged = hasChanged = true;
    }
}
void ParkTilesMeshCombiner::UpdateCombinedMesh() {
    for (Square& square : squares) square.hasChanged = true;
    hasChanged = true;
}

void ParkTilesMeshCombiner::OnLateUpdate() {
    if (blockUpdateCombiner || !world || !std::exchange(hasChanged, false)) return;
    for (size_t i = 0; i < squares.size(); ++i)
        if (std::exchange(squares[i].hasChanged, false))
            CombineMeshes({static_cast<int32_t>(i) % size.x * SQUARE, static_cast<int32_t>(i) / size.x * SQUARE}, squares[i]);
}

GroundKind ParkTilesMeshCombiner::KindOf(const WorldBlock& block) {
    const bool isWaterPark = SystemManager::IsPlayingWaterPark();
    if (block.IsUsingGrassTexture()) return block.IsLocked() ? GroundKind::Wild : isWaterPark ? GroundKind::Sand : GroundKind::Lawn;
    if (isWaterPark && block.GetPathID() == WorldBlock::FIRST_PATH_TYPE) return GroundKind::Tiles;
    return static_cast<GroundKind>(static_cast<int32_t>(GroundKind::Paving) + block.GetPathID() - WorldBlock::FIRST_PATH_TYPE);
}

void ParkTilesMeshCombiner::CombineMeshes(Point corner, Square& square) {
    std::array<Surface, static_cast<size_t>(GroundKind::Count)> surfaces;
    Surface kerbs;
    const uint32_t stone = engine::PackColor(*engine::PaletteColor("stone")), wood = engine::PackColor(*engine::PaletteColor("bark"));
    for (int32_t x = corner.x; x < corner.x + SQUARE; ++x)
        for (int32_t y = corner.y; y < corner.y + SQUARE; ++y) {
            const WorldBlock* const block = world->GetBlock({x, y});
            if (!block) continue;
            const GroundKind kind = KindOf(*block);
            const engine::Vector3 middle = block->Get3DPosition();
            surfaces[static_cast<size_t>(kind)].AddTop(middle + engine::UP * (IsPath(kind) ? PATH_HEIGHT : 0.f),
                                                       engine::Vector2(TILE / 2));
            if (!IsPath(kind)) continue;
            for (const CompassDirection direction : CARDINAL_DIRECTIONS) {
                const WorldBlock* const neighbour = block->GetWorldBlockAtConnection(direction);
                if (!neighbour || neighbour->IsUsingPathTexture()) continue;
                const Point step = GetGridOffset(direction);
                const engine::Vector2 half(step.x != 0 ? KERB_WIDTH / 2 : (TILE + KERB_WIDTH) / 2,
                                           step.x != 0 ? (TILE + KERB_WIDTH) / 2 : KERB_WIDTH / 2);
                kerbs.AddStone(middle + engine::Vector3(step.x, 0, step.y) * (TILE / 2) + engine::UP * KERB_HEIGHT, half,
                               kind == GroundKind::Planks ? wood : stone);
            }
        }
    for (size_t i = 0; i < surfaces.size(); ++i)
        if (!surfaces[i].indices.empty() || square.kinds[i])
            Show(square.kinds[i], materials[i]).SetMesh(engine::Make<engine::Mesh>(std::move(surfaces[i].vertices), std::move(surfaces[i].indices)));
    if (!kerbs.indices.empty() || square.kerbs)
        Show(square.kerbs, nullptr).SetMesh(engine::Make<engine::Mesh>(std::move(kerbs.vertices), std::move(kerbs.indices)));
}

engine::MeshRenderer& ParkTilesMeshCombiner::Show(engine::Ref<engine::MeshRenderer>& renderer, std::shared_ptr<engine::Material> material) {
    if (!renderer) {
        renderer = &engine::SceneObject::Create("Tiles", &Host()).Add<engine::MeshRenderer>();
        renderer->SetMaterial(std::move(material));
        renderer->SetCastsShadow(false);
    }
    return *renderer;
}

}  // namespace Kelvane::Orvo
