#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/Task.h"
#include "engine/core/Vectors.h"

namespace Kelvane::Orvo {

class Actor;
class GridNode;
class ParkEntity;
class StaffActor;
class WorldBlock;

// How a walk ended.
struct WalkingFinishedEventArgs {
    bool result = false;   // true also when there was only a part of the way
    int32_t distance = 0;  // the waypoints of a way that had to be searched
};

// The side of the path on which a peep walks, seen in its direction.
enum class WalkLine : int32_t { Left, Center, Right };

// Finds an actor's ways, and has its body walk them. Each walk answers when it has ended.
class AIController final : public engine::Object {
public:
    explicit AIController(Actor& parent);

    // To a tile, or beside a blocked one. From there it steps up to the entity, or out through the entrance.
    engine::Task<WalkingFinishedEventArgs> GoToDestination(engine::Ref<const GridNode> destination,
                                                           engine::Ref<ParkEntity> destinationEntity = {},
                                                           bool isWalkingToEntrance = false);
    engine::Task<WalkingFinishedEventArgs> SelectRandomDestination();
    engine::Task<WalkingFinishedEventArgs> SelectRandomStaffDestination(engine::Ref<const StaffActor> staff);  // where its work is
    engine::Task<WalkingFinishedEventArgs> SendToNeighbourBlock();  // the first walkable one; without one to a random tile

private:
    const WorldBlock* PickRandomTile(const std::vector<WorldBlock*>& tiles) const;  // mostly another one than that below it
    std::vector<engine::Vector3> GetWalkingLinePoints(std::vector<engine::Vector3> points) const;

    Actor& parent;
    WalkLine walkingLine;
};

}  // namespace Kelvane::Orvo
