// The brushes of the park's ground.
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/World/PathPropManager.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

// The clips are given as pointers to members of SoundBank, so a call names both and the choice is
// made here at the time of playing.
static void PlayPainting(SoundManager::Clip SoundBank::*clip, SoundManager::Clip SoundBank::*inWaterPark) {
    SoundManager::Play(SystemManager::IsPlayingWaterPark() ? inWaterPark : clip);
}

void World::RefuseStroke() {
    // The exchange returns the old flag while setting it. Dragging over five refused tiles thus
    // sounds once, and again only after an accepted stroke has cleared the flag.
    if (!std::exchange(lastInvalid, true)) SoundManager::Play(&SoundBank::InvalidPlacing);
}
void World::CheckConnectionsAround(const WorldBlock& block) {
    for (ParkEntity* const entity : block.GetNeighbouringParkEntities()) entity->CheckConnectionToPath();
}

// True means that the tile changed between grass and path. Places outside the world, refused
// strokes, removed fences and a mere change of path kind give false.
bool World::SetBlockTileType(const engine::Vector3& position, TileTextureType tileType, int32_t pathTypeID, bool canAddMorePath) {
    WorldBlock* const block = GetBlockAtPosition(position);
    if (!block) return false;
    return tileType == TileTextureType::Path ? PaintPath(*block, pathTypeID, canAddMorePath) : PaintGrass(*block);
}

bool World::PaintPath(WorldBlock& block, int32_t pathTypeID, bool canAddMorePath) {
    const bool wasPath = block.IsUsingPathTexture();
    // The limit on more path holds only for new path tiles; one that is path already may still
    // take another kind.
    if (!block.CanPlacePathOn() || block.IsLocked() || (!wasPath && !canAddMorePath)) {
        RefuseStroke();
        return false;
    }
    lastInvalid = false;
    // A brush held on a tile meets it again and again, so the same kind ends here without a sound
    // or new checks.
    if (wasPath && block.GetPathID() == pathTypeID) return false;
    block.SetAsPath(pathTypeID);
    // The props to go are those on the cardinal neighbours, not on the painted tile itself.
    if (pathPropManager)
        for (const CompassDirection direction : CARDINAL_DIRECTIONS)
            pathPropManager->RemovePathProp(block.index + GetGridOffset(direction));
    CheckConnectionsAround(block);
    PlayPainting(&SoundBank::PathPlacing, &SoundBank::WaterParkPathPlacing);
    return !wasPath;
}

bool World::PaintGrass(WorldBlock& block) {
    lastInvalid = false;
    // The fence goes first: a fenced tile needs one stroke to lose its fence and another to lose
    // its path.
    if (block.HasFence()) {
        block.SetFence(Fence::NO_FENCE);
    } else if (block.IsUsingPathTexture() && block.CanPlaceGrassOn()) {
        block.SetAsGrass();
        if (pathPropManager) pathPropManager->RemovePathProp(block.index);
        CheckConnectionsAround(block);
        PlayPainting(&SoundBank::GrassPlacing, &SoundBank::WaterParkSandPlacing);
        return true;
    }
    // Reached also where nothing changed, so the grass brush sounds on every tile it touches.
    PlayPainting(&SoundBank::GrassPlacing, &SoundBank::WaterParkSandPlacing);
    return false;
}

void World::SetFenceType(const engine::Vector3& position, int32_t fenceTypeID) {
    WorldBlock* const block = GetBlockAtPosition(position);
    if (!block || fenceTypeID == Fence::DONT_DRAW_ID) return;
    if (!block->CanPlaceFenceOn()) return RefuseStroke();
    lastInvalid = false;
    PlayPainting(&SoundBank::PathPlacing, &SoundBank::WaterParkPathPlacing);
    block->SetFence(fenceTypeID);
}

void World::ResetAllWorldTiles() {
    // The props go even if the scenario forbids paths; the tiles then stay as they are.
    if (pathPropManager) pathPropManager->RemoveAllPathProps();
    if (!ScenarioManager::CanBuildPaths()) return;
    for (int32_t i = 0; i < worldBlocks.Length(); ++i) {
        WorldBlock& block = *worldBlocks.Get(i);
        if (!block.IsUserEditable()) continue;
        block.SetFence(Fence::NO_FENCE);
        // A path tile with a park entity on it keeps its path, though its fence has gone.
        if (block.IsUsingPathTexture() && !block.HasParkEntity()) block.SetAsGrass();
    }
    // Once for the whole grid, after the last tile has its final kind.
    FindAllPathFindingBlocks();
    RecalculatePathConnections();
}

}  // namespace Kelvane::Orvo
