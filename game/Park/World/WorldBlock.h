#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <vector>

#include "game/AI/GridNode.h"
#include "game/Park/ParkConstantsTypes.h"
#include "game/Park/World/Fence.h"
#include "game/Park/World/PathShape.h"

namespace Kelvane::Orvo {

class ParkEntity;
class World;
enum class CardTypeEnum : int32_t;

// A tile of the park: what covers it, what stands on it and who owns it. Each change is drawn by itself, the neighbours' joints too.
class WorldBlock final : public GridNode {
public:
    static constexpr int32_t FIRST_PATH_TYPE = 1, LAST_PATH_TYPE = 3, MAX_GARBAGE_LEVEL = 3;

    WorldBlock(World& world, Point index);

    // ---- What it is
    bool IsUsingPathTexture() const { return tileTextureType == TileTextureType::Path; }
    bool IsUsingGrassTexture() const { return tileTextureType == TileTextureType::Grass; }
    bool IsWalkablePath() const { return IsUsingPathTexture() && !IsBlocked() && !HasParkEntity(); }
    bool IsConnectedToEntrance() const { return connectedToEntrance; }
    int32_t GetPathID() const { return pathTypeID; }
    int32_t GetFenceID() const { return fenceTypeID; }
    bool HasFence() const { return fenceTypeID != Fence::NO_FENCE; }
    ParkEntity* GetParkEntity() const { return parkEntity.Get(); }
    bool HasParkEntity() const { return static_cast<bool>(parkEntity); }
    bool IsLocked() const { return isLocked; }  // land that the player does not own
    bool IsUserEditable() const { return isUserEditable && !isLocked; }
    bool IsParkEntranceTile() const;  // one of the six

    // ---- What may come here
    bool CanPlacePathOn() const { return !HasParkEntity() && !HasFence(); }
    bool CanPlaceGrassOn() const { return IsUserEditable() && CanPlacePathOn(); }
    bool CanPlaceFenceOn() const { return IsUserEditable() && !HasParkEntity() && IsUsingGrassTexture(); }
    bool CanPlaceEntity() const { return CanPlaceGrassOn() && !IsWalkablePath(); }

    // ---- What is around it. Only straight neighbours count, in the order of CARDINAL_DIRECTIONS.
    WorldBlock* GetWorldBlockAtConnection(CompassDirection direction) const {  // none past the edge
        return static_cast<WorldBlock*>(GetNeighborAtConnection(direction));
    }
    bool IsNeighbourWalkable(CompassDirection direction) const;
    std::vector<ParkEntity*> GetNeighbouringParkEntities() const;  // each once
    bool IsConnectedToParkEntity(const ParkEntity& entity) const;  // it stands here or beside
    bool IsConnectedToPath() const;                                // this or a neighbour is one that guests walk on
    WorldBlock* GetFirstWalkableNeighbour() const;
    WorldBlock* GetFirstWalkableNeighbourConnected() const;
    bool HasAnUnlockedNeighbor() const;
    // Where guests on this tile step up to the entity, on the edge between.
    std::optional<engine::Vector3> GetNeighbouringParkEntityPositionForWalking(const ParkEntity& parkEntity) const;

    // ---- Changes. Locked land takes none.
    void SetTileTextureType(TileTextureType type, int32_t pathType = FIRST_PATH_TYPE);  // and nothing else
    void SetAsPath(int32_t pathType);                                                   // open; not below a building
    void SetAsGrass();                                                                  // without its garbage
    void SetAsUnderbuildingPath();
    void ForceAsPath();  // the player can't change it any more
    void SetEntity(ParkEntity& entity);
    void Reset();  // grass, with nothing on it
    void SetFence(int32_t fenceType);
    void Lock() { isLocked = true; }
    void Unlock() { isLocked = false; }

    // ---- Garbage, in levels from 0 to 3
    int32_t GetGarbageLevel() const { return garbageLevel; }
    void SetGarbageLevel(int32_t level);
    void CompletelyCleanUpGarbage() { SetGarbageLevel(0); }
    bool AddGarbage();  // false when there is no room for more
    bool CleanUpGarbage();
    bool IsClean() const { return !IsWalkablePath() || garbageLevel == 0; }
    bool HasGarbageNearby() const;  // here or on one of all eight neighbours

    // ---- What guests on this tile notice, by the kind of card
    void AddToSightList(ParkEntity& entity);
    void RemoveFromSightList(const ParkEntity& entity);
    const std::vector<engine::Ref<ParkEntity>>& GetEntitiesInSight(CardTypeEnum type) const;

    // ---- How it looks
    void UpdateParkTile();  // for what it can't know, as when the building on it has lost its way to the entrance
    PathShape GetPathShape() const;

private:
    friend class World;  // it alone tells who has a way to the entrance

    void UpdateFence(bool updateNeighbours);
    uint8_t CalculatePathPattern() const;
    uint8_t CalculateFencePattern() const;
    bool ShouldConnectPath(CompassDirection direction) const;
    bool ShouldConnectFence(CompassDirection direction) const;

    World& world;
    engine::Ref<ParkEntity> parkEntity;
    TileTextureType tileTextureType = TileTextureType::Grass;
    int32_t fenceTypeID = Fence::NO_FENCE, pathTypeID = FIRST_PATH_TYPE, garbageLevel = 0;
    bool isLocked = false, isUserEditable = true, connectedToEntrance = false;
    Fence tileFence;
    std::map<CardTypeEnum, std::vector<engine::Ref<ParkEntity>>> entitiesInSightByType;
};

}  // namespace Kelvane::Orvo
