#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <vector>

#include "engine/core/OrderedMap.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "game/Core/Containers/Array2D.h"
#include "game/Core/Maths/Bbox2_s.h"

namespace Kelvane::Orvo {

class ParkEntity;
class PathPropManager;
class Pathfinder;
class WorldBlock;
class WorldGround;
enum class TileTextureType : int32_t;
struct ParkSaveData;
struct PlacementGrid;
struct WorldSaveData;

// The grid of tiles that a park stands on. Columns run along the world's x, rows along its z; the entrance lies in the middle of row 0.
class World final : public engine::Object {
public:
    // `center` is where the middle of the grid lies in the world, in units.
    explicit World(Point size, Point center = {}) : size(size), center(center) {}
    static engine::Found<World> Instance();  // of the open park; none outside a park

    // ---- Its life, in this order
    void Create();  // the tiles: grass, and six of path before the entrance
    // A smaller saved park stands in the middle of this one. Sizes that make no sense are reported, and nothing is moved for them.
    void RecalculateWorldSize(const WorldSaveData* world, const ParkSaveData* park);
    // Builds the ground, then lays the saved tiles. Without a record the park stays as it was created.
    engine::Task<> Initialize(std::shared_ptr<const WorldSaveData> record);
    void LoadWorldBlocks(const WorldSaveData& record);
    bool IsLoaded() const { return isLoaded; }  // never saved before
    void Dispose();
    // The ground of the park that is being opened: the saved one, or the template of a scenario or challenge. None for a new park.
    static std::shared_ptr<WorldSaveData> RetrieveSaveData(bool isFriendly);

    // ---- Sizes and places
    int32_t WorldWidthSize() const { return size.x; }
    int32_t WorldHeightSize() const { return size.y; }
    Point Size() const { return size; }
    Point WorldConvertOffset() const { return worldConvertOffset; }  // in tiles, to be added to what the records name
    bool IsWithinWorld(Point index) const { return index.x >= 0 && index.y >= 0 && index.x < size.x && index.y < size.y; }
    Point WorldToLocalOffset() const;  // the tile at the world's origin
    Bbox2_s GetWorldBounds() const;
    engine::Vector3 GetPositionFromBlockIndex(Point index) const;  // of the tile's centre, also outside the grid
    std::optional<Point> TryGetBlockIndexFromPosition(const engine::Vector3& position) const;

    // ---- Tiles. None outside the grid.
    WorldBlock* GetBlock(Point index) const { return worldBlocks.Get(index).get(); }
    WorldBlock* GetBlockAtPosition(const engine::Vector3& position) const;
    WorldBlock* EntranceBlock() const { return GetBlock({size.x / 2, 0}); }
    const Array2D<std::shared_ptr<WorldBlock>>& Blocks() const { return worldBlocks; }
    bool IsTileAvailable(Point index) const;   // it is there and not locked
    ParkEntity* CheckTile(Point index) const;  // what stands there
    using BlockTest = std::function<bool(const WorldBlock&)>;
    // Those of a footprint and so many tiles around it, column by column.
    std::vector<WorldBlock*> GetWorldBlocks(Point position, Point footprint, int32_t range, const BlockTest& shouldInclude = {}) const;
    int32_t OccupiedTilesAmount() const;
    int32_t EmptyTilesAmount() const { return size.x * size.y - OccupiedTilesAmount(); }

    // ---- What stands on it
    // Writes the entity into the tiles below it and into what guests see around it. It notes the place,
    // and is saved there whatever moves it.
    void AddTilesUnderneathEntity(ParkEntity& entity);
    void RemoveTilesUnderneathEntity(ParkEntity& entity);  // from where they were added
    // Those that it covers, without the gaps of a compound one.
    std::vector<WorldBlock*> GetTilesUnderneathEntity(const ParkEntity& entity, Point position) const;

    // ---- What may stand where
    using Excludes = std::function<bool(const WorldBlock& tile, const ParkEntity& entity)>;
    // The tiles of the entity at a place, and so many around it. Only those that it covers are asked.
    PlacementGrid GetAvailableTiles(const ParkEntity& entity, Point position, int32_t influenceOffset, const Excludes& shouldExclude) const;
    // The ring around the entity in which a path may be laid, two tiles deep at its narrow ends.
    PlacementGrid AreSafeTilesAvailable(const ParkEntity& entity, Point position) const;
    bool CanEntityBePlaced(Point modelSize, Point position) const;  // never on the last column and row
    bool CanFindAvailableSpaceForEntity(Point modelSize) const;     // somewhere, turned either way

    // ---- Brushes, for the places that the player's finger passes. A refused stroke sounds once. Guests and coverage learn of the new paths by
    // UpdatePathFindingBlocks, when the player is done.
    // Answers whether grass became path or path became grass. Grass takes a fence away first.
    bool SetBlockTileType(const engine::Vector3& position, TileTextureType tileType, int32_t pathTypeID, bool canAddMorePath);
    void SetFenceType(const engine::Vector3& position, int32_t fenceTypeID);  // Fence::NO_FENCE takes it away
    void ResetAllWorldTiles();                                                // no paths, fences and path props any more

    // ---- Paths
    const engine::OrderedMap<Point, WorldBlock*>& GetPathFindingBlocks() const { return pathFindingBlocks; }  // all that are open
    int32_t GetPathFindingBlocksCount() const { return static_cast<int32_t>(pathFindingBlocks.size()); }
    // After painting: who is open now, and who has a way to the entrance. Doubles don't matter.
    void UpdatePathFindingBlocks(const std::vector<Point>& addedPaths, const std::vector<Point>& removedPaths);
    void RecalculatePathConnections();
    Pathfinder& GetPathfinder() const { return *pathfinder; }

    void PlacePathProps();  // furnishes the paths as they lie now
    void SetPropsVisibility(bool isVisible);

    WorldGround* GetGround() const { return worldGround.get(); }  // none before Initialize
    void TileChanged(Point tile);                                 // it is drawn anew

private:
    static std::shared_ptr<WorldSaveData> LoadScenarioTemplate();
    static std::shared_ptr<WorldSaveData> LoadCorpChallengeWorld();
    void LinkBlocks();
    void FindAllPathFindingBlocks();
    void LoadBlock(const WorldSaveData& record, Point saved);
    bool PaintPath(WorldBlock& block, int32_t pathTypeID, bool canAddMorePath);
    bool PaintGrass(WorldBlock& block);
    void RefuseStroke();
    static void CheckConnectionsAround(const WorldBlock& block);

    Point size, center, worldConvertOffset;
    Array2D<std::shared_ptr<WorldBlock>> worldBlocks;
    engine::OrderedMap<Point, WorldBlock*> pathFindingBlocks;
    std::shared_ptr<Pathfinder> pathfinder;
    std::shared_ptr<WorldGround> worldGround;
    std::shared_ptr<PathPropManager> pathPropManager;
    bool isLoaded = false, lastInvalid = false;
};

}  // namespace Kelvane::Orvo
