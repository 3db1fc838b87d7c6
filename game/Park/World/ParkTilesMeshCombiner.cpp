/*
 * Turns the tiles of a park into meshes, square by square, with a raised kerb where a path or pool
 * ends. Configure has to come first, as it lays out the squares. UpdateCombinedMesh merely marks
 * squares, and OnLateUpdate later has CombineMeshes rebuild the marked ones. There AddTile sorts
 * the faces of a tile by GroundKind into Surfaces, which lives just for that one rebuild, and Show
 * supplies the renderer that receives the finished mesh. The cover and grid colours go another
 * way: SetLook stores them and ApplyLook puts them on the renderers, without a rebuild.
 */
#include "game/Park/World/ParkTilesMeshCombiner.h"

#include <algorithm>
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
// The grid lies at 0.32, above paths at 0.25, so its lines show on raised and flat ground alike.
constexpr float TILE = ParkConstants::PARK_TILE_SIZE, PATH_HEIGHT = 0.25f, GRID_HEIGHT = 0.32f, WATER_HEIGHT = -0.3f;
// A kerb's top is at 0.6 and its sides go down by 1, to -0.4. That is below the water at -0.3, so
// no gap opens under the stone at a pool.
constexpr float KERB_WIDTH = 0.9f, KERB_HEIGHT = 0.6f, KERB_BEVEL = 0.18f, KERB_DEPTH = 1;

struct Surface {
    std::vector<engine::MeshVertex> vertices;
    std::vector<uint32_t> indices;

    // The corners go round counterclockwise, seen from the side that `normal` points to, and give
    // the triangles 0-1-2 and 0-2-3. Texture coordinates come from the place itself, not from the
    // tile, so the picture spans two tiles and runs on across their seams.
    void Add(const std::array<engine::Vector3, 4>& corners, const engine::Vector3& normal, uint32_t color = 0xFFFFFFFF) {
        const auto first = static_cast<uint32_t>(vertices.size());
        for (const engine::Vector3& at : corners) vertices.push_back({at, normal, engine::Vector2(at.x, at.z) / (2 * TILE), color});
        indices.insert(indices.end(), {first, first + 1, first + 2, first, first + 2, first + 3});
    }
    void AddTop(const engine::Vector3& middle, engine::Vector2 half, uint32_t color = 0xFFFFFFFF) {
        const auto corner = [&](float x, float z) { return middle + engine::Vector3(x * half.x, 0, z * half.y); };
        Add({corner(-1, -1), corner(-1, 1), corner(1, 1), corner(1, -1)}, engine::UP, color);
    }
    // A stone along the edge of a tile, from one end to the other, with rounded edges. `middle` is that of its top. An end where it goes on
    // stays open.
    void AddKerb(const engine::Vector3& middle, const engine::Vector3& out, const std::array<bool, 2>& isEnd, uint32_t color) {
        // For an `out` of +x this is +z. End 0 lies against it and end 1 with it, which fixes the
        // order of the flags in `isEnd`.
        const engine::Vector3 along = glm::cross(out, engine::UP);
        // `inset` draws a corner in from the full outline and `depth` lowers it from the top. A
        // closed end reaches past its tile, so that two stones meeting at an outer corner both
        // fill it: by 0.45 at the full outline, by 0.27 at the top with its inset of 0.18.
        const auto corner = [&](int end, float side, float inset, float depth) {
            const float length = TILE / 2 + (isEnd[static_cast<size_t>(end)] ? KERB_WIDTH / 2 - inset : 0);
            return middle + along * (end ? length : -length) + out * (side * (KERB_WIDTH / 2 - inset)) - engine::UP * depth;
        };
        const auto strip = [&](float side, const engine::Vector3& normal, float inset, float depth, float lowerInset, float lowerDepth) {
            std::array<engine::Vector3, 4> corners{corner(1, side, lowerInset, lowerDepth), corner(1, side, inset, depth),
                                                   corner(0, side, inset, depth), corner(0, side, lowerInset, lowerDepth)};
            // The order above faces against `out`, so the outer side needs it the other way round.
            if (side > 0) std::ranges::reverse(corners);
            Add(corners, normal, color);
        };
        Add({corner(1, -1, KERB_BEVEL, 0), corner(1, 1, KERB_BEVEL, 0), corner(0, 1, KERB_BEVEL, 0), corner(0, -1, KERB_BEVEL, 0)},
            engine::UP, color);
        // Each long side is a slanted strip down to 0.18, where the stone reaches its full width,
        // and an upright one from there to the bottom.
        for (const float side : {-1.f, 1.f}) {
            strip(side, engine::Normalized(out * side + engine::UP), KERB_BEVEL, 0, 0, KERB_BEVEL);
            strip(side, out * side, 0, KERB_BEVEL, 0, KERB_DEPTH);
        }
        for (const int end : {0, 1}) {
            if (!isEnd[static_cast<size_t>(end)]) continue;
            const engine::Vector3 way = end ? along : -along;
            // Starting from the opposite side at the other end keeps both caps facing outwards.
            const float first = end ? 1.f : -1.f;
            const auto cap = [&](const engine::Vector3& normal, float inset, float depth, float lowerInset, float lowerDepth) {
                Add({corner(end, first, lowerInset, lowerDepth), corner(end, first, inset, depth), corner(end, -first, inset, depth),
                     corner(end, -first, lowerInset, lowerDepth)},
                    normal, color);
            };
            cap(engine::Normalized(way + engine::UP), KERB_BEVEL, 0, 0, KERB_BEVEL);
            cap(way, 0, KERB_BEVEL, 0, KERB_DEPTH);
        }
    }
};

// Relies on the order of GroundKind: Paving and what follows it are raised, Pool excepted. A
// height of 0 also tells HasKerb and AddTile that the ground has no kerb.
float HeightOf(GroundKind kind) { return kind == GroundKind::Pool ? WATER_HEIGHT : kind >= GroundKind::Paving ? PATH_HEIGHT : 0; }

uint32_t Stone(const char* name) { return engine::PackColor(engine::PaletteColor(name).value_or(engine::Color::WHITE)); }

// Whether guests find their way to a building; what only decorates needs none. Who builds wants to see it from the gate on.
bool IsReached(const ParkEntity& entity) {
    if (dynamic_cast<const PropData*>(entity.card.get())) return true;
    return ParkEditor::GetCurrentParkState() == ParkState::EditorMode ? entity.ConnectedToEntrance() : entity.ConnectedToPath();
}

// The order of the tests matters. Grass is asked for before an entity, so a tile that keeps its
// grass texture does not become a Slab, and a building's slab wins over the water park's tiles.
GroundKind KindOf(const WorldBlock& block) {
    const bool isWaterPark = SystemManager::IsPlayingWaterPark();
    if (block.IsUsingGrassTexture() && block.IsLocked())
        return isWaterPark ? GroundKind::Pool : GroundKind::Wild;  // raised when it is bought
    if (block.IsUsingGrassTexture()) return isWaterPark ? GroundKind::Sand : GroundKind::Lawn;
    if (block.HasParkEntity()) return GroundKind::Slab;
    if (isWaterPark) return GroundKind::Tiles;
    // The kinds from Paving on must follow the order of the path types: FIRST_PATH_TYPE gives
    // Paving, the next id the kind after it.
    return static_cast<GroundKind>(static_cast<int32_t>(GroundKind::Paving) + block.GetPathID() - WorldBlock::FIRST_PATH_TYPE);
}

}  // namespace

// Where a path or pool ends. The tile may be none.
static bool HasKerb(const WorldBlock* block, CompassDirection direction) {
    const WorldBlock* const neighbour = block ? block->GetWorldBlockAtConnection(direction) : nullptr;
    // No neighbour means the rim of the world, which gets no kerb. A pool leaves its edge with a
    // path to the path's tile, so the stone is not laid twice.
    if (!neighbour || neighbour->IsUsingPathTexture()) return false;
    const GroundKind kind = KindOf(*block);
    // Locked tiles beside a pool belong to the same water.
    return HeightOf(kind) != 0 && !(kind == GroundKind::Pool && neighbour->IsLocked());
}

struct ParkTilesMeshCombiner::Surfaces {
    std::array<Surface, static_cast<size_t>(GroundKind::Count)> kinds;
    Surface kerbs;
    Surface& operator[](GroundKind kind) { return kinds[static_cast<size_t>(kind)]; }
};

void ParkTilesMeshCombiner::Configure(World& newWorld, const WorldGround::Materials& newMaterials) {
    world = &newWorld;
    materials = newMaterials;
    // Rounds up, so a world 40 tiles wide has (40 + 15) / 16 = 3 squares, the last one partly
    // outside.
    size = {(newWorld.WorldWidthSize() + SQUARE - 1) / SQUARE, (newWorld.WorldHeightSize() + SQUARE - 1) / SQUARE};
    squares = std::vector<Square>(static_cast<size_t>(size.x) * static_cast<size_t>(size.y));
}

// The neighbours' kerbs may lie in the next square.
void ParkTilesMeshCombiner::UpdateCombinedMesh(Point tile) {
    for (const Point step : {Point{0, 0}, Point{1, 0}, Point{-1, 0}, Point{0, 1}, Point{0, -1}}) {
        const Point near = tile + step;
        if (!world || !world->IsWithinWorld(near)) continue;
        // Squares are stored row by row. With 3 to a row, tile (20, 35) is in column 1 of row 2,
        // thus in square 2 * 3 + 1 = 7.
        squares[static_cast<size_t>(near.y / SQUARE * size.x + near.x / SQUARE)].hasChanged = hasChanged = true;
    }
}
void ParkTilesMeshCombiner::UpdateCombinedMesh() {
    for (Square& square : squares) square.hasChanged = true;
    hasChanged = true;
}

void ParkTilesMeshCombiner::OnLateUpdate() {
    // The mark is taken back last, so changes made while the combiner is blocked or has no world
    // are kept for a later call.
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
    // KindOf answers Slab only where there is an entity, so the pointer can be followed here.
    const bool isUnreached = kind == GroundKind::Slab && !IsReached(*block.GetParkEntity());
    surfaces[kind].AddTop(middle + engine::UP * HeightOf(kind), half, isUnreached ? UNREACHED : 0xFFFFFFFF);
    if (!block.IsLocked()) surfaces[GroundKind::Grid].AddTop(middle + engine::UP * GRID_HEIGHT, half);
    if (HeightOf(kind) == 0) return;
    const uint32_t kerb = Stone(kind == GroundKind::Planks  ? "bark"
                                : kind == GroundKind::Tiles ? "white"
                                : kind == GroundKind::Pool  ? "sand"
                                                            : "stone");
    for (const CompassDirection direction : CARDINAL_DIRECTIONS) {
        if (!HasKerb(&block, direction)) continue;
        const Point step = GetGridOffset(direction);
        const engine::Vector3 out(step.x, 0, step.y);
        // It goes on beside the next tile, to either side.
        const auto isEnd = [&](int32_t turn) {
            // Directions are eighths of a circle: 2 is a quarter turn, 6 a quarter turn the other
            // way, and the remainder wraps 7 + 2 to 1. Where no tile lies aside, HasKerb says no
            // and the stone is closed.
            const auto aside = static_cast<CompassDirection>((static_cast<int32_t>(direction) + turn) % 8);
            return !HasKerb(block.GetWorldBlockAtConnection(aside), direction);
        };
        // Centred on the edge, so half of the stone lies on the neighbour. The height does not
        // depend on the ground, which keeps kerbs of paths and pools level.
        surfaces.kerbs.AddKerb(middle + out * (TILE / 2) + engine::UP * KERB_HEIGHT, out, {isEnd(2), isEnd(6)}, kerb);
    }
}

void ParkTilesMeshCombiner::CombineMeshes(Point corner, Square& square) {
    Surfaces surfaces;
    for (int32_t x = corner.x; x < corner.x + SQUARE; ++x)
        for (int32_t y = corner.y; y < corner.y + SQUARE; ++y)
            if (const WorldBlock* const block = world->GetBlock({x, y})) AddTile(*block, surfaces);
    const auto show = [this](Surface& surface, engine::Ref<engine::MeshRenderer>& renderer,
                             const std::shared_ptr<engine::Material>& material) {
        // A square without this ground gets no renderer. One that had it before gets an empty
        // mesh, or the old ground would stay visible.
        if (!surface.indices.empty() || renderer)
            Show(renderer, material).SetMesh(engine::Make<engine::Mesh>(std::move(surface.vertices), std::move(surface.indices)));
    };
    for (size_t i = 0; i < surfaces.kinds.size(); ++i) show(surfaces.kinds[i], square.kinds[i], materials[i]);
    show(surfaces.kerbs, square.kerbs, nullptr);
    // Renderers made just now do not have the current colours yet.
    ApplyLook(square);
}

// The material counts only when the renderer is made; later calls leave it as it is.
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
    // Kept, because squares built later take their colours from here.
    cover = newCover;
    grid = newGrid;
    for (const Square& square : squares) ApplyLook(square);
}
void ParkTilesMeshCombiner::ApplyLook(const Square& square) const {
    const auto& lines = square.kinds[static_cast<size_t>(GroundKind::Grid)];
    for (const auto& renderer : square.kinds)
        if (renderer && renderer != lines) renderer->SetHighlight(cover);
    if (square.kerbs) square.kerbs->SetHighlight(cover);
    // A square without an unlocked tile may have no grid at all.
    if (!lines) return;
    lines->SetColor(grid);
    lines->Host().SetActive(grid.a > 0);
}

}  // namespace Kelvane::Orvo
