/*
 * Turns a wish to go somewhere into a walk of the actor's body. Random and neighbour walks only
 * pick a tile and hand it to GoToDestination, which waits until it may search, asks the Pathfinder
 * for a route, shifts its points to the actor's line and waits until the body has stopped. This
 * spans many frames, so the body is looked at again after the first wait. Where a tile or a route
 * is lacking, the actor hears OnNoWay and the result is false.
 */
#include "game/AI/AIController.h"

#include "game/AI/Pathfinder.h"
#include "game/AI/PeepComponent.h"
#include "game/AI/StaffActor.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"

namespace Kelvane::Orvo {

static constexpr float LINE_DISTANCE = GridNode::SIZE / 8.f;  // from the middle of the path

// Drawn once, so a walker keeps to the same side on all its walks.
AIController::AIController(Actor& parent) : parent(parent), walkingLine(static_cast<WalkLine>(RandomNumberGenerator::Range(0, 3))) {}

engine::Task<WalkingFinishedEventArgs> AIController::GoToDestination(engine::Ref<const GridNode> destination,
                                                                     engine::Ref<ParkEntity> destinationEntity, bool isWalkingToEntrance) {
    const engine::Ref<PeepComponent> walker(&parent.Body());  // a scene that closes takes it first, and its mind a moment later
    walker->Animate({AnimType::Show});
    // A world that goes ends the wait too, or it would never end. The body is tested before parent
    // is touched, and the actor's tile is read only now, as it may have changed meanwhile.
    co_await engine::Until([] { return !World::Instance() || World::Instance()->GetPathfinder().MaySearch(); });
    if (!walker) co_return WalkingFinishedEventArgs{};
    const World* const world = World::Instance();
    const WorldBlock* const origin = parent.GetAwareness().GetCurrentBlock();
    const auto* const target = static_cast<const WorldBlock*>(destination.Get());
    if (!world || !origin || !target) {
        parent.OnNoWay();
        co_return WalkingFinishedEventArgs{};
    }
    // Already there: a success with distance 0. On the way out the walk goes on, because the step
    // to the park's edge is still to come.
    if (origin == target && !isWalkingToEntrance) co_return WalkingFinishedEventArgs{.result = true};

    // Beside it, when a ride stands there or the path has gone.
    const WorldBlock* end = target->IsBlocked() ? target->GetFirstWalkableNeighbourConnected() : target;
    // The second choice asks for less, and if that fails too the blocked tile itself is the goal,
    // so the search always has an end.
    if (!end) end = target->GetFirstWalkableNeighbour();
    if (!end) end = target;
    const Pathfinder::Route route = world->GetPathfinder().OptimizedAStar(*origin, *end);
    // A lone waypoint that is not the goal leads nowhere. A route of two or more that stops short
    // is still walked, and counts as a success.
    if (route.waypoints.size() < 2 && !route.reachesDestination) {
        parent.OnNoWay();
        co_return WalkingFinishedEventArgs{};
    }
    std::vector<engine::Vector3> points;
    for (const GridNode* const node : route.waypoints) points.push_back(node->Get3DPosition());
    if (isWalkingToEntrance) {
        points.push_back(target->GetEntrancePosition());
    } else if (destinationEntity && !route.waypoints.empty()) {
        // The doorstep is sought from the tile where the route really ends, which may be beside
        // the target or only part of the way to it.
        const auto* const last = static_cast<const WorldBlock*>(route.waypoints.back());
        if (const auto doorstep = last->GetNeighbouringParkEntityPositionForWalking(*destinationEntity)) points.push_back(*doorstep);
    }
    if (points.empty()) co_return WalkingFinishedEventArgs{.result = true};
    walker->Animate({AnimType::Walk, GetWalkingLinePoints(std::move(points))});
    // Without the first test a body that goes in mid-walk would be asked through an empty
    // reference.
    co_await engine::Until([&walker] { return !walker || !walker->IsAnimating(); });
    co_return WalkingFinishedEventArgs{.result = true, .distance = static_cast<int32_t>(route.waypoints.size())};
}

engine::Task<WalkingFinishedEventArgs> AIController::SelectRandomDestination() {
    std::vector<WorldBlock*> tiles;
    if (const World* const world = World::Instance())
        for (const auto& [index, block] : world->GetPathFindingBlocks()) tiles.push_back(block);
    auto way = GoToDestination(PickRandomTile(tiles));
    const WalkingFinishedEventArgs walk = co_await way;
    co_return walk;
}

engine::Task<WalkingFinishedEventArgs> AIController::SelectRandomStaffDestination(engine::Ref<const StaffActor> staff) {
    const std::vector<WorldBlock*> workArea = staff ? staff->GetWorkArea() : std::vector<WorldBlock*>{};
    // Staff without a work area have nowhere to go; that is a success, and OnNoWay is not called.
    if (workArea.empty()) co_return WalkingFinishedEventArgs{.result = true};
    auto way = GoToDestination(PickRandomTile(workArea));
    const WalkingFinishedEventArgs walk = co_await way;
    co_return walk;
}

engine::Task<WalkingFinishedEventArgs> AIController::SendToNeighbourBlock() {
    const WorldBlock* const here = parent.GetAwareness().GetCurrentBlock();
    const WorldBlock* const neighbour = here ? here->GetFirstWalkableNeighbour() : nullptr;
    auto way = neighbour ? GoToDestination(neighbour) : SelectRandomDestination();
    const WalkingFinishedEventArgs walk = co_await way;
    co_return walk;
}

const WorldBlock* AIController::PickRandomTile(const std::vector<WorldBlock*>& tiles) const {
    if (tiles.empty()) return nullptr;
    const WorldBlock* const here = parent.GetAwareness().GetCurrentBlock();
    const WorldBlock* drawn = here;
    // At most five draws, so a list that holds only the tile below the actor still ends, and gives
    // that tile. With four tiles, one of them here, about 1 walk in 1024 stays on the spot.
    for (int tries = 0; tries < 5 && drawn == here; ++tries)
        drawn = tiles[static_cast<size_t>(RandomNumberGenerator::Range(0, static_cast<int32_t>(tiles.size())))];
    return drawn;
}

// A corner takes the moves of both its sides, and so lies on the corner of the line.
std::vector<engine::Vector3> AIController::GetWalkingLinePoints(std::vector<engine::Vector3> points) const {
    if (points.size() < 2 || walkingLine == WalkLine::Center) return points;
    // Facing +z, right is +x; facing +x, it is -z. LINE_DISTANCE is 10 / 8 = 1.25, so on the right
    // line the x,z points 0,0 then 0,10 then 10,10 become 1.25,0 then 1.25,8.75 then 10,8.75.
    const float side = walkingLine == WalkLine::Right ? LINE_DISTANCE : -LINE_DISTANCE;
    std::vector<engine::Vector3> moves(points.size());
    for (size_t i = 0; i + 1 < points.size(); ++i) {
        const engine::Vector3 way = points[i + 1] - points[i];
        engine::Vector3 move;
        // Only legs along one axis are shifted; a slanting or empty leg adds no move of its own.
        if (way.x == 0 && way.z != 0) move.x = way.z > 0 ? side : -side;
        if (way.z == 0 && way.x != 0) move.z = way.x > 0 ? -side : side;
        // The move is set, not added, so a point in the middle of a straight way moves by 1.25 and
        // not 2.5. Where the way turns back, the later leg wins.
        for (engine::Vector3* const end : {&moves[i], &moves[i + 1]})
            for (int axis : {0, 2})
                if (move[axis] != 0) (*end)[axis] = move[axis];  // once, also where two parts of a leg meet
    }
    for (size_t i = 0; i < points.size(); ++i) points[i] += moves[i];
    return points;
}

}  // namespace Kelvane::Orvo
