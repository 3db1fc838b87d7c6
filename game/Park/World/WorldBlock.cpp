/*
 * Keeps the state of one park tile and answers questions about its surroundings. The setters for
 * path and grass write the walking status first and then pass through SetTileTextureType, which
 * tells the World that the tile must be drawn anew. The joints of paths and fences are not stored:
 * they are worked out from the neighbours as bit patterns each time they are needed. A neighbour
 * is null past the edge of the grid, so the lookups here test for that. Whether a tile has a way
 * to the entrance is only read here, as the World writes it.
 */
#include "game/Park/World/WorldBlock.h"

#include <algorithm>

#include "game/Cardulum/Cards/BaseParkEntityData.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldGround.h"
#include "game/Simulation/GarbagePool.h"

namespace Kelvane::Orvo {
namespace {

// Counts tiles from the one at the world's origin, then adds half a tile to get from the corner to
// the centre. With an offset of 10, index 12 lies two and a half tiles along that axis.
Point PlaceOf(const World& world, Point index) {
    const Point offset = world.WorldToLocalOffset();
    return {(index.x - offset.x) * ParkConstants::PARK_TILE_SIZE + ParkConstants::PARK_TILE_HALF_SIZE,
            (index.y - offset.y) * ParkConstants::PARK_TILE_SIZE + ParkConstants::PARK_TILE_HALF_SIZE};
}

}  // namespace

// The World is asked for its offset and width here, so both must be settled before its tiles are
// made.
WorldBlock::WorldBlock(World& world, Point index) : GridNode(PlaceOf(world, index), index), world(world) {
    if (IsParkEntranceTile()) ForceAsPath();
}

// ---- The entrance lies in the middle of the first row.

static bool IsAtEntrance(const World& world, Point index, int32_t first, int32_t last) {
    // Both ends count. In a park 20 wide the middle is 10, so -3 and 2 give columns 7 to 12.
    const int32_t middle = world.WorldWidthSize() / 2;
    return index.y == 0 && index.x >= middle + first && index.x <= middle + last;
}
bool WorldBlock::IsParkEntranceTile() const { return IsAtEntrance(world, index, -3, 2); }

// ---- What is around it

bool WorldBlock::IsNeighbourWalkable(CompassDirection direction) const {
    const WorldBlock* const neighbour = GetWorldBlockAtConnection(direction);
    return neighbour && neighbour->IsWalkablePath();
}
std::vector<ParkEntity*> WorldBlock::GetNeighbouringParkEntities() const {
    std::vector<ParkEntity*> entities;
    for (const CompassDirection direction : CARDINAL_DIRECTIONS) {
        const WorldBlock* const neighbour = GetWorldBlockAtConnection(direction);
        ParkEntity* const entity = neighbour ? neighbour->GetParkEntity() : nullptr;
        // A building several tiles wide can touch this tile on more than one side, hence the
        // search before adding.
        if (entity && std::ranges::find(entities, entity) == entities.end()) entities.push_back(entity);
    }
    return entities;
}
bool WorldBlock::IsConnectedToParkEntity(const ParkEntity& entity) const {
    return GetParkEntity() == &entity || std::ranges::count(GetNeighbouringParkEntities(), &entity) > 0;
}
bool WorldBlock::IsConnectedToPath() const { return IsWalkablePath() || GetFirstWalkableNeighbour(); }
WorldBlock* WorldBlock::GetFirstWalkableNeighbour() const {
    for (const CompassDirection direction : CARDINAL_DIRECTIONS)
        if (IsNeighbourWalkable(direction)) return GetWorldBlockAtConnection(direction);
    return nullptr;
}
WorldBlock* WorldBlock::GetFirstWalkableNeighbourConnected() const {
    // The flag is as old as the World's last calculation, so after painting it holds only once the
    // connections have been worked out again. IsNeighbourWalkable comes first because it also
    // rules out a missing neighbour.
    for (const CompassDirection direction : CARDINAL_DIRECTIONS)
        if (IsNeighbourWalkable(direction) && GetWorldBlockAtConnection(direction)->connectedToEntrance)
            return GetWorldBlockAtConnection(direction);
    return nullptr;
}
bool WorldBlock::HasAnUnlockedNeighbor() const {
    return std::ranges::any_of(CARDINAL_DIRECTIONS, [this](CompassDirection direction) {
        const WorldBlock* const neighbour = GetWorldBlockAtConnection(direction);
        return neighbour && !neighbour->isLocked;
    });
}
std::optional<engine::Vector3> WorldBlock::GetNeighbouringParkEntityPositionForWalking(const ParkEntity& entity) const {
    for (const CompassDirection direction : CARDINAL_DIRECTIONS) {
        const WorldBlock* const neighbour = GetWorldBlockAtConnection(direction);
        // Halfway between the two centres is the shared edge: centres at x 2 and x 4 give x 3. A
        // building that touches several sides is met at the first of them in the order of the
        // directions.
        if (neighbour && neighbour->GetParkEntity() == &entity) return (Get3DPosition() + neighbour->Get3DPosition()) * 0.5f;
    }
    return std::nullopt;
}

// ---- Changes

void WorldBlock::SetTileTextureType(TileTextureType type, int32_t pathType) {
    // SetAsPath and SetAsGrass check the lock themselves as well, because they write the status
    // before they come here and would leave a locked tile half changed.
    if (isLocked) return;
    tileTextureType = type;
    // A path type of 7 becomes 3, and 0 becomes 1. Grass falls back to the first type, so no old
    // one lingers.
    pathTypeID = type == TileTextureType::Path ? std::clamp(pathType, FIRST_PATH_TYPE, LAST_PATH_TYPE) : FIRST_PATH_TYPE;
    UpdateParkTile();
}
void WorldBlock::SetAsPath(int32_t pathType) {
    // Path texture on a blocked tile is what SetAsUnderbuildingPath leaves, and it must not be
    // opened to guests. Plain grass is blocked too, but may become path.
    if (isLocked || (IsUsingPathTexture() && IsBlocked())) return;
    status = NodeStatus::Open;
    SetTileTextureType(TileTextureType::Path, pathType);
}
void WorldBlock::SetAsGrass() {
    if (isLocked) return;
    status = NodeStatus::Blocked;
    SetGarbageLevel(0);
    SetTileTextureType(TileTextureType::Grass);
}
void WorldBlock::SetAsUnderbuildingPath() {
    if (isLocked) return;
    status = NodeStatus::Blocked;
    SetTileTextureType(TileTextureType::Path);
}
// Writes the fields directly and asks for no drawing, since the constructor calls it while the
// World may still be making its tiles.
void WorldBlock::ForceAsPath() {
    if (isLocked) return;
    status = NodeStatus::Open;
    tileTextureType = TileTextureType::Path;
    pathTypeID = FIRST_PATH_TYPE;
    isUserEditable = false;
}
void WorldBlock::SetEntity(ParkEntity& entity) {
    // This turns away the entrance tiles as well as locked land, so nothing can be built across
    // the way in.
    if (!IsUserEditable()) return;
    parkEntity = &entity;
    status = NodeStatus::Blocked;
    SetGarbageLevel(0);
    // A card of another kind, or none at all, gives null here and the tile gets grass below the
    // entity.
    const auto* const card = dynamic_cast<const BaseParkEntityData*>(entity.card.get());
    SetTileTextureType(card && card->pathTexturedBase ? TileTextureType::Path : TileTextureType::Grass);
}
void WorldBlock::Reset() {
    parkEntity = nullptr;
    SetTileTextureType(TileTextureType::Grass);
}
void WorldBlock::SetFence(int32_t fenceType) {
    // The new type is stored before the update, because the neighbours ask this tile's HasFence
    // when they work out their own joints.
    if (std::exchange(fenceTypeID, fenceType) != fenceType) UpdateFence(true);
}

// ---- Garbage

void WorldBlock::SetGarbageLevel(int32_t level) {
    level = std::clamp(level, 0, MAX_GARBAGE_LEVEL);
    // An unchanged level ends here, so the pool is told only of real changes. Without a pool the
    // level is still kept.
    if (std::exchange(garbageLevel, level) == level) return;
    if (GarbagePool* const pool = GarbagePool::Instance()) pool->Show(index, Get3DPosition(), garbageLevel);
}
bool WorldBlock::AddGarbage() {
    if (garbageLevel >= MAX_GARBAGE_LEVEL) return false;
    SetGarbageLevel(garbageLevel + 1);
    return true;
}
bool WorldBlock::CleanUpGarbage() {
    if (garbageLevel <= 0) return false;
    SetGarbageLevel(garbageLevel - 1);
    return true;
}
bool WorldBlock::HasGarbageNearby() const {
    if (garbageLevel > 0) return true;
    for (int32_t i = 0; i < 8; ++i)
        if (const WorldBlock* const neighbour = GetWorldBlockAtConnection(static_cast<CompassDirection>(i)))
            if (neighbour->garbageLevel > 0) return true;
    return false;
}

// ---- What guests notice from here

void WorldBlock::AddToSightList(ParkEntity& entity) {
    if (!entity.card) return;
    auto& seen = entitiesInSightByType[entity.card->cardType];
    if (std::ranges::find(seen, &entity, [](const auto& other) { return other.Get(); }) == seen.end()) seen.emplace_back(&entity);
}
// Searches the lists of all card types, so the entity's card isn't needed. References that have
// become empty are swept out on the way.
void WorldBlock::RemoveFromSightList(const ParkEntity& entity) {
    for (auto& [type, seen] : entitiesInSightByType) std::erase_if(seen, [&](const auto& other) { return !other || other == &entity; });
}
const std::vector<engine::Ref<ParkEntity>>& WorldBlock::GetEntitiesInSight(CardTypeEnum type) const {
    // A shared empty list lets the method return a reference without adding an entry for a type
    // that was never seen.
    static const std::vector<engine::Ref<ParkEntity>> NONE;
    const auto found = entitiesInSightByType.find(type);
    return found == entitiesInSightByType.end() ? NONE : found->second;
}

// ---- How it looks

void WorldBlock::UpdateParkTile() { world.TileChanged(index); }

PathShape WorldBlock::GetPathShape() const { return IsUsingPathTexture() ? FindPathShape(CalculatePathPattern()) : PathShape{}; }
uint8_t WorldBlock::CalculatePathPattern() const {
    uint8_t pattern = 0;
    // The first direction ends up in the highest bit and the last in the lowest. If only
    // directions 0 and 2 join, the pattern is 10100000, or 160.
    for (int32_t i = 0; i < 8; ++i)
        pattern = static_cast<uint8_t>(pattern << 1 | (ShouldConnectPath(static_cast<CompassDirection>(i)) ? 1 : 0));
    return pattern;
}
// Below a building it joins only itself. Out of the park it leads at the entrance alone.
bool WorldBlock::ShouldConnectPath(CompassDirection direction) const {
    if (isLocked) return false;
    const WorldBlock* const neighbour = GetWorldBlockAtConnection(direction);
    if (!neighbour) {
        const Point outside = index + GetGridOffset(direction);
        // Sideways steps off the grid fail on y, and slanting ones past the ends fail on the
        // column. With the entrance on columns 7 to 12, the tile at 7 joins outwards to 7 and 8,
        // but not to 6.
        return IsParkEntranceTile() && outside.y < 0 && IsAtEntrance(world, {outside.x, 0}, -3, 2);
    }
    if (neighbour->IsUsingPathTexture()) return !HasParkEntity() || neighbour->GetParkEntity() == GetParkEntity();
    // The corner between two buildings is filled.
    const auto i = static_cast<int32_t>(direction);
    const auto isBuiltOn = [this](int32_t side) {
        const WorldBlock* const beside = GetWorldBlockAtConnection(static_cast<CompassDirection>(side % 8));
        return beside && beside->HasParkEntity();
    };
    // Even directions are the corners, and the sides next to them are one step before and after.
    // Adding 7 instead of subtracting 1 keeps the number positive: corner 0 asks sides 7 and 1.
    return !HasParkEntity() && i % 2 == 0 && isBuiltOn(i + 7) && isBuiltOn(i + 1);
}

void WorldBlock::UpdateFence(bool updateNeighbours) {
    tileFence.ApplyFencePattern(CalculateFencePattern(), fenceTypeID, Get3DPosition());
    if (!updateNeighbours) return;
    // Neighbours are updated with false, or two fenced tiles would call each other without end.
    for (const CompassDirection direction : CARDINAL_DIRECTIONS)
        if (WorldBlock* const neighbour = GetWorldBlockAtConnection(direction); neighbour && neighbour->HasFence())
            neighbour->UpdateFence(false);
}
// North is the highest of four bits.
uint8_t WorldBlock::CalculateFencePattern() const {
    uint8_t pattern = 0;
    // Joints to the north and west alone give 1001, or 9.
    for (const CompassDirection direction :
         {CompassDirection::North, CompassDirection::East, CompassDirection::South, CompassDirection::West})
        pattern = static_cast<uint8_t>(pattern << 1 | (ShouldConnectFence(direction) ? 1 : 0));
    return pattern;
}
bool WorldBlock::ShouldConnectFence(CompassDirection direction) const {
    const WorldBlock* const neighbour = GetWorldBlockAtConnection(direction);
    // Only the presence of a fence counts, so fences of different types join too.
    return HasFence() && !isLocked && neighbour && neighbour->HasFence();
}

}  // namespace Kelvane::Orvo
