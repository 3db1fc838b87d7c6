/*
 * Answers where tiles lie, what stands on them, what may be put there and which paths hang
 * together with the entrance. Places and tile indices are linked by WorldToLocalOffset. An entity
 * is bound to the blocks below it by AddTilesUnderneathEntity, and RemoveTilesUnderneathEntity
 * undoes that from the placement noted then. `pathFindingBlocks` is the shared set of tiles for
 * finding ways; after paths change, it is updated first and the connections are worked out from
 * it.
 */
#include "game/Park/World/World.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/AI/Pathfinder.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Park/Entities/CompoundCompositionData.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/FenceManager.h"
#include "game/Park/World/PlacementGrid.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Park/World/WorldGround.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

using namespace ParkConstants;

engine::Found<World> World::Instance() {
    const ParkManager* const park = ParkManager::Instance();
    return park ? park->GetWorld() : nullptr;
}

// ---- Sizes and places

Point World::WorldToLocalOffset() const {
    // In a world 40 tiles wide with its centre at 0 this is 20: tile 20 begins at the origin, and
    // the bounds reach 20 tiles to either side.
    return {(size.x / 2 * PARK_TILE_SIZE - center.x) / PARK_TILE_SIZE, (size.y / 2 * PARK_TILE_SIZE - center.y) / PARK_TILE_SIZE};
}
Bbox2_s World::GetWorldBounds() const {
    const Point offset = WorldToLocalOffset();
    const auto edge = [](int32_t x, int32_t y) { return engine::Vector2(x * PARK_TILE_SIZE, y * PARK_TILE_SIZE); };
    return {edge(-offset.x, -offset.y), edge(size.x - offset.x, size.y - offset.y)};
}
engine::Vector3 World::GetPositionFromBlockIndex(Point index) const {
    const Point offset = WorldToLocalOffset();
    return {(index.x - offset.x) * PARK_TILE_SIZE + PARK_TILE_HALF_SIZE, 0, (index.y - offset.y) * PARK_TILE_SIZE + PARK_TILE_HALF_SIZE};
}
// The reverse of GetPositionFromBlockIndex: taking off half a tile makes the middle of a tile a
// whole number before it is rounded. Places outside the world give none.
std::optional<Point> World::TryGetBlockIndexFromPosition(const engine::Vector3& position) const {
    const Point offset = WorldToLocalOffset();
    const auto column = [](float place, int32_t first) {
        return engine::RoundToInteger<int32_t>((place - PARK_TILE_HALF_SIZE) / PARK_TILE_SIZE + static_cast<float>(first));
    };
    const Point index{column(position.x, offset.x), column(position.z, offset.y)};
    return IsWithinWorld(index) ? std::optional(index) : std::nullopt;
}

// ---- Tiles

WorldBlock* World::GetBlockAtPosition(const engine::Vector3& position) const {
    const auto index = TryGetBlockIndexFromPosition(position);
    return index ? GetBlock(*index) : nullptr;
}
// Only asks whether the tile exists and is unlocked, not whether something stands on it.
bool World::IsTileAvailable(Point index) const {
    const WorldBlock* const block = GetBlock(index);
    return block && !block->IsLocked();
}
ParkEntity* World::CheckTile(Point index) const {
    const WorldBlock* const block = GetBlock(index);
    return block ? block->GetParkEntity() : nullptr;
}

// `range` widens the footprint on all four sides: 2 by 3 tiles with range 1 are up to 4 by 5.
// Tiles outside the world are left out, but if `position` itself is outside, the answer is empty
// even where the range would reach in. Without a test each tile found is taken.
std::vector<WorldBlock*> World::GetWorldBlocks(Point position, Point footprint, int32_t range, const BlockTest& shouldInclude) const {
    std::vector<WorldBlock*> blocks;
    if (!IsWithinWorld(position)) return blocks;
    for (int32_t x = position.x - range; x < position.x + footprint.x + range; ++x)
        for (int32_t y = position.y - range; y < position.y + footprint.y + range; ++y)
            if (WorldBlock* const block = GetBlock({x, y}); block && (!shouldInclude || shouldInclude(*block))) blocks.push_back(block);
    return blocks;
}

int32_t World::OccupiedTilesAmount() const {
    int32_t occupied = 0;
    // Counts tiles, not entities: a building on 2 by 2 tiles adds 4.
    for (int32_t i = 0; i < worldBlocks.Length(); ++i) occupied += worldBlocks.Get(i)->HasParkEntity();
    return occupied;
}

// ---- What stands on it

std::vector<WorldBlock*> World::GetTilesUnderneathEntity(const ParkEntity& entity, Point position) const {
    // A compound entity may have holes in its footprint. Its grid for the current rotation, by
    // column and then row, says which tiles it covers, and a cell missing from the grid counts as
    // a hole.
    const CompoundCompositionData* const compound = entity.GetCompoundCompositionData();
    const auto* const grid = compound ? &compound->GetCompoundComposition(entity.GetRotation()) : nullptr;
    return GetWorldBlocks(position, entity.GetCurrentSizing(), 0, [&](const WorldBlock& block) {
        // With a range of 0 no tile lies before `position`, so the differences are not negative
        // and the casts hold.
        const auto column = static_cast<size_t>(block.index.x - position.x), row = static_cast<size_t>(block.index.y - position.y);
        return !grid || (column < grid->size() && row < (*grid)[column].size() && (*grid)[column][row]);
    });
}

// Props and most services are no place that guests look for.
static bool IsNoticed(const ParkEntity& entity) {
    // An entity without a card has the type None and is noticed.
    const CardTypeEnum type = entity.card ? entity.card->cardType : CardTypeEnum::None;
    return type != CardTypeEnum::Prop && type != CardTypeEnum::Station && (type != CardTypeEnum::Utilities || entity.IsBathroom());
}
void World::AddTilesUnderneathEntity(ParkEntity& entity) {
    const Point position = entity.PositionInGrid();
    for (WorldBlock* const block : GetTilesUnderneathEntity(entity, position)) block->SetEntity(entity);
    // RemoveTilesUnderneathEntity relies on this record, so it has to be made whenever the tiles
    // are bound.
    entity.NoteBoundPlacement();
    if (!IsNoticed(entity)) return;
    // Reaches from the whole footprint, holes of a compound included.
    for (WorldBlock* const block : GetWorldBlocks(position, entity.GetCurrentSizing(), SimulationParameters::GetPeepParkKnowledge()))
        block->AddToSightList(entity);
}
// By the tiles themselves: the entity may be elsewhere by now, and turned.
void World::RemoveTilesUnderneathEntity(ParkEntity& entity) {
    const auto& bound = entity.GetBoundPlacement();
    const Point footprint = entity.GetSizingForRotation(bound.rotation);
    // Goes over the full rectangle, so the pointer is compared to spare tiles in it that belong to
    // another entity.
    for (WorldBlock* const block : GetWorldBlocks(bound.position, footprint, 0))
        if (block->GetParkEntity() == &entity) block->Reset();
    // Does not ask IsNoticed, so tiles may be told to forget an entity they never listed.
    for (WorldBlock* const block : GetWorldBlocks(bound.position, footprint, SimulationParameters::GetPeepParkKnowledge()))
        block->RemoveFromSightList(entity);
}

// ---- What may stand where

PlacementGrid World::GetAvailableTiles(const ParkEntity& entity, Point position, int32_t influenceOffset,
                                       const Excludes& shouldExclude) const {
    const std::vector<WorldBlock*> covered = GetTilesUnderneathEntity(entity, position);
    const Point footprint = entity.GetCurrentSizing();
    PlacementGrid grid;
    for (int32_t x = position.x - influenceOffset; x < position.x + footprint.x + influenceOffset; ++x)
        for (int32_t y = position.y - influenceOffset; y < position.y + footprint.y + influenceOffset; ++y) {
            WorldBlock* const block = GetBlock({x, y});
            // `shouldExclude` is asked only of covered tiles. Those in the border or in a hole of
            // a compound are blocked just when they do not exist, yet even one such tile makes the
            // whole grid not free.
            const bool isBlocked = !block || (std::ranges::find(covered, block) != covered.end() && shouldExclude(*block, entity));
            grid.tiles.push_back({{x, y}, isBlocked ? TileState::Blocked : TileState::Free});
            grid.isFree &= !isBlocked;
        }
    return grid;
}
PlacementGrid World::AreSafeTilesAvailable(const ParkEntity& entity, Point position) const {
    const Point footprint = entity.GetCurrentSizing();
    // The ring is two tiles deep beyond the short ends and one along the long sides. Around 5 by 3
    // tiles it measures 9 by 5, which leaves 45 - 15 = 30 tiles. A square footprint is treated as
    // longer in y.
    const Point depth = footprint.y < footprint.x ? Point{2, 1} : Point{1, 2};
    PlacementGrid grid;
    for (int32_t x = position.x - depth.x; x < position.x + footprint.x + depth.x; ++x)
        for (int32_t y = position.y - depth.y; y < position.y + footprint.y + depth.y; ++y) {
            if (x >= position.x && x < position.x + footprint.x && y >= position.y && y < position.y + footprint.y) continue;
            const WorldBlock* const block = GetBlock({x, y});
            // Whether the tile can be edited comes first, so a path that the player may not change
            // is blocked and not safe.
            const TileState state = !block || !block->IsUserEditable() ? TileState::Blocked
                                    : block->IsWalkablePath()          ? TileState::Safe
                                                                       : TileState::Free;
            grid.tiles.push_back({{x, y}, state});
            grid.isFree &= state != TileState::Blocked;
        }
    return grid;
}

bool World::CanEntityBePlaced(Point modelSize, Point position) const {
    // GetWorldBlocks leaves out tiles beyond the world, so the test below would not notice a model
    // that sticks out.
    if (position.x + modelSize.x >= size.x || position.y + modelSize.y >= size.y) return false;
    return std::ranges::all_of(GetWorldBlocks(position, modelSize, 0), [](const WorldBlock* block) { return block->CanPlaceEntity(); });
}
bool World::CanFindAvailableSpaceForEntity(Point modelSize) const {
    for (int32_t y = 0; y < size.y; ++y)
        for (int32_t x = 0; x < size.x; ++x)
            if (CanEntityBePlaced(modelSize, {x, y}) && CanEntityBePlaced({modelSize.y, modelSize.x}, {x, y})) return true;
    return false;
}

// ---- Paths

void World::FindAllPathFindingBlocks() {
    // Takes in whatever is not blocked, and leaves the marks for the entrance as they are.
    pathFindingBlocks.clear();
    for (int32_t i = 0; i < worldBlocks.Length(); ++i)
        if (WorldBlock* const block = worldBlocks.Get(i).get(); !block->IsBlocked()) pathFindingBlocks[block->index] = block;
}
void World::UpdatePathFindingBlocks(const std::vector<Point>& addedPaths, const std::vector<Point>& removedPaths) {
    // Removed tiles go first, so a path named in both lists stays in the set.
    for (const Point index : removedPaths) {
        WorldBlock* const block = GetBlock(index);
        if (!block || !block->IsUserEditable() || block->IsWalkablePath()) continue;
        // Cleared here because RecalculatePathConnections resets just the tiles still in the set.
        block->connectedToEntrance = false;
        pathFindingBlocks.erase(index);
    }
    for (const Point index : addedPaths)
        if (WorldBlock* const block = GetBlock(index); block && block->IsWalkablePath()) pathFindingBlocks[index] = block;
    RecalculatePathConnections();
}
void World::RecalculatePathConnections() {
    // Walkable tiles have to be in the set by now: one that is not would keep an old mark, and the
    // search below would take it as visited and stop there.
    for (const auto& [index, block] : pathFindingBlocks) block->connectedToEntrance = false;
    WorldBlock* const entrance = EntranceBlock();
    // Without an entrance the tiles of the set stay unconnected.
    if (!entrance) return;
    entrance->connectedToEntrance = true;
    std::vector<WorldBlock*> toVisit{entrance};
    while (!toVisit.empty()) {
        const WorldBlock& block = *toVisit.back();
        toVisit.pop_back();
        for (const CompassDirection direction : CARDINAL_DIRECTIONS) {
            WorldBlock* const neighbour = block.GetWorldBlockAtConnection(direction);
            if (!neighbour || neighbour->connectedToEntrance || !neighbour->IsWalkablePath()) continue;
            // Marked before it is queued, so a tile is not queued twice and the search ends even
            // where paths form a ring.
            neighbour->connectedToEntrance = true;
            toVisit.push_back(neighbour);
        }
    }
}

void World::TileChanged(Point tile) {
    // Before the ground exists there is no mesh to update, and the change is not kept.
    if (worldGround) worldGround->UpdateCombinedGroundMesh(tile);
}

}  // namespace Kelvane::Orvo
