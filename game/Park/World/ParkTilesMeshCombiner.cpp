#include "game/Park/World/ParkTilesMeshCombiner.h"

#include <utility>

#include "engine/models/Palette.h"
#include "engine/render/Mesh.h"
#include "engine/render/Painter.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorTypes.h"

namespace Kelvane::Orvo {
namespace {

constexpr int32_t SQUARE = 16;  // tiles
constexpr float TILE = ParkConstants::PARK_TILE_SIZE, PATH_HEIGHT = 0.25f, GRID_HEIGHT = 0.32f, WATER_HEIGHT = -0.3f;
constexpr float KERB_WIDTH = 0.9f, KERB_HEIGHT = 0.6f, KERB_BEVEL = 0.18f, KERB_DEPTH = 1;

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
    // The top of a stone, its four sides, and the slanted edges between them. `middle` is that of its top.
    void AddStone(const engine::Vector3& middle, engine::Vector2 half, uint32_t color) {
        const engine::Vector2 inner = half - KERB_BEVEL;
        AddTop(middle, inner, color);
        for (const engine::Vector3& side : {engine::RIGHT, -engine::RIGHT, engine::FORWARD, -engine::FORWARD}) {
            const engine::Vector3 along = glm::cross(side, engine::UP);
            const auto corner = [&](engine::Vector2 size, float way, float height) {
                const auto reach = [&](bool isAcross) { return isAcross ? size.x : size.y; };
                return middle + side * reach(side.x != 0) + along * (way * reach(side.x == 0)) + engine::UP * height;
            };
            Add({corner(half, 1, -KERB_BEVEL), corner(inner, 1, 0), corner(inner, -1, 0), corner(half, -1, -KERB_BEVEL)},
                engine::Normalized(side + engine::UP), color);
            Add({corner(half, 1, -KERB_DEPTH), corner(half, 1, -KERB_BEVEL), corner(half, -1, -KERB_BEVEL), corner(half, -1, -KERB_DEPTH)}, side, color);
        }
    }
};

float HeightOf(GroundKind kind) { return kind == GroundKind::Pool ? WATER_HEIGHT : kind >= GroundKind::Paving ? PATH_HEIGHT : 0; }

uint32_t Stone(const char* name) { return engine::PackColor(engine::PaletteColor(name).value_or(engine::Color::WHITE)); }

// Whether guests find their way to a building; what only decorates needs none. Who builds wants to see it from the gate on.
bool IsReached(const ParkEntity& entity) {
    if (dynamic_cast<const PropData*>(entity.card.get())) return true;
    return ParkEditor::GetParkState() == ParkState::EditorMode ? entity.ConnectedToEntrance() : entity.ConnectedToPath();
}

GroundKind KindOf(const WorldBlock& block) {
    const bool isWaterPark = SystemManager::IsPlayingWaterPark();
    if (block.IsUsingGrassTexture() && block.IsLocked()) return isWaterPark ? GroundKind::Pool : GroundKind::Wild;  // raised when it is bought
    if (block.IsUsingGrassTexture()) return isWaterPark ? GroundKind::Sand : GroundKind::Lawn;
    if (block.HasParkEntity()) return GroundKind::Slab;
    if (isWaterPark) return GroundKind::Tiles;
    return static_cast<GroundKind>(static_cast<int32_t>(GroundKind::Paving) + block.GetPathID() - WorldBlock::FIRST_PATH_TYPE);
}

}  // namespace

struct ParkTilesMeshCombiner::Surfaces {
    std::array<Surface, static_cast<size_t>(GroundKind::Count)> kinds;
    Surface kerbs;
    Surface& operator[](GroundKind kind) { return kinds[static_cast<size_t>(kind)]; }
};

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

void ParkTilesMeshCombiner::AddTile(const WorldBlock& block, Surfaces& surfaces) {
    static const uint32_t UNREACHED = engine::PackColor({0.80f, 0.66f, 0.60f, 1});
    const GroundKind kind = KindOf(block);
    const engine::Vector3 middle = block.Get3DPosition();
    const engine::Vector2 half(TILE / 2);
    const bool isUnreached = kind == GroundKind::Slab && !IsReached(*block.GetParkEntity());
    surfaces[kind].AddTop(middle + engine::UP * HeightOf(kind), half, isUnreached ? UNREACHED : 0xFFFFFFFF);
    if (!block.IsLocked()) surfaces[GroundKind::Grid].AddTop(middle + engine::UP * GRID_HEIGHT, half);
    if (HeightOf(kind) == 0) return;
    const uint32_t kerb = Stone(kind == GroundKind::Planks ? "bark" : kind == GroundKind::Tiles ? "white" : kind == GroundKind::Pool ? "sand" : "stone");
    for (const CompassDirection direction : CARDINAL_DIRECTIONS) {
        const WorldBlock* const neighbour = block.GetWorldBlockAtConnection(direction);
        if (!neighbour || neighbour->IsUsingPathTexture() || (kind == GroundKind::Pool && neighbour->IsLocked())) continue;
        const Point step = GetGridOffset(direction);
        const float narrow = KERB_WIDTH / 2, wide = (TILE + KERB_WIDTH) / 2;
        surfaces.kerbs.AddStone(middle + engine::Vector3(step.x, 0, step.y) * (TILE / 2) + engine::UP * KERB_HEIGHT,
                                step.x != 0 ? engine::Vector2(narrow, wide) : engine::Vector2(wide, narrow), kerb);
    }
}

void ParkTilesMeshCombiner::CombineMeshes(Point corner, Square& square) {
    Surfaces surfaces;
    for (int32_t x = corner.x; x < corner.x + SQUARE; ++x)
        for (int32_t y = corner.y; y < corner.y + SQUARE; ++y)
            if (const WorldBlock* const block = world->GetBlock({x, y})) AddTile(*block, surfaces);
    const auto show = [this](Surface& surface, engine::Ref<engine::MeshRenderer>& renderer, const std::shared_ptr<engine::Material>& material) {
        if (!surface.indices.empty() || renderer)
            Show(renderer, material).SetMesh(engine::Make<engine::Mesh>(std::move(surface.vertices), std::move(surface.indices)));
    };
    for (size_t i = 0; i < surfaces.kinds.size(); ++i) show(surfaces.kinds[i], square.kinds[i], materials[i]);
    show(surfaces.kerbs, square.kerbs, nullptr);
    ApplyLook(square);
}

engine::MeshRenderer& ParkTilesMeshCombiner::Show(engine::Ref<engine::MeshRenderer>& renderer, std::shared_ptr<engine::Material> material) {
    if (!renderer) {
        renderer = &engine::SceneObject::Create("Tiles", &Host()).Add<engine::MeshRenderer>();
        renderer->SetMaterial(std::move(material));
        renderer->SetCastsShadow(false);
    }
    return *renderer;
}

// ---- What the player is doing

void ParkTilesMeshCombiner::SetLook(const engine::Color& newCover, const engine::Color& newGrid) {
    cover = newCover;
    grid = newGrid;
    for (const Square& square : squares) ApplyLook(square);
}
void ParkTilesMeshCombiner::ApplyLook(const Square& square) const {
    const auto& lines = square.kinds[static_cast<size_t>(GroundKind::Grid)];
    for (const auto& renderer : square.kinds)
        if (renderer && renderer != lines) renderer->SetHighlight(cover);
    if (square.kerbs) square.kerbs->SetHighlight(cover);
    if (!lines) return;
    lines->SetColor(grid);
    lines->Host().SetActive(grid.a > 0);
}

}  // namespace Kelvane::Orvo
