/*
 * Searches the tile grid with A* and answers the turns of the way. Each tile has one lasting place
 * in a table, stamped with the number of the search that last touched it, and a heap hands out the
 * most promising open place. Parent links then lead back from the end, or from the nearest tile
 * reached. The limit per frame is separate: OptimizedAStar does not check it, so callers ask
 * MaySearch first.
 */
#include "game/AI/Pathfinder.h"

#include <algorithm>
#include <limits>
#include <utility>

#include "engine/core/Clock.h"
#include "game/AI/GridNode.h"
#include "game/Gfx/QualitySettings.h"

namespace Kelvane::Orvo {

Pathfinder::Pathfinder(Point gridSize)
    : gridSize(gridSize), places(static_cast<size_t>(gridSize.x) * static_cast<size_t>(gridSize.y)), openSet(gridSize.x * gridSize.y) {}

bool Pathfinder::MaySearch() {
    const int64_t now = engine::Clock::FrameCount();
    if (std::exchange(frame, now) != now) searchesInFrame = 0;
    const QualitySettings* const quality = QualitySettings::Instance();
    // 200 guests at 10 percent allow 20 searches, and the 21st in the same frame is refused.
    // Without settings, or with a result of 0, there is no limit.
    const int32_t most = quality ? quality->GetMaxPeepsInPark() * quality->GetPeepPathfindingPercentage() / 100 : 0;
    if (most > 0 && searchesInFrame >= most) return false;
    ++searchesInFrame;
    return true;
}

// The more promising one ranks higher.
int32_t Pathfinder::Place::CompareTo(const Place& other) const {
    const int32_t sum = gCost + hCost, otherSum = other.gCost + other.hCost;
    if (sum != otherSum) return sum < otherSum ? 1 : -1;
    // At equal sums the one closer to the destination goes first.
    return hCost == other.hCost ? 0 : hCost < other.hCost ? 1 : -1;
}

Pathfinder::Route Pathfinder::OptimizedAStar(const GridNode& origin, const GridNode& destination) {
    if (&origin == &destination) return {true, {&origin}};
    // Makes what earlier searches left in the table stale. The first search is number 1, since
    // untouched places carry 0.
    ++currentSearch;
    openSet.Clear();
    const auto placeOf = [this](const GridNode& node) -> Place& {
        Place& place = places[static_cast<size_t>(node.index.y * gridSize.x + node.index.x)];
        if (place.search != currentSearch) place = {.node = &node, .heapIndex = -1, .search = currentSearch};
        return place;
    };

    Place* nearest = nullptr;
    int32_t nearestDistance = std::numeric_limits<int32_t>::max();
    Place* end = nullptr;
    placeOf(origin).hCost = origin.GetSqrDistance(destination);
    openSet.Add(&placeOf(origin));
    while (!end && openSet.CurrentItemCount() > 0) {
        Place& place = *openSet.RemoveFirst();
        place.isClosed = true;
        if (place.node == &destination) {
            end = &place;
            break;
        }
        // The origin is taken out first, so there is a nearest place even when no neighbour is
        // open.
        if (place.hCost < nearestDistance) {
            nearestDistance = place.hCost;
            nearest = &place;
        }
        for (const CompassDirection direction :
             {CompassDirection::West, CompassDirection::South, CompassDirection::East, CompassDirection::North}) {
            const GridNode* const node = place.node->GetNeighborAtConnection(direction);
            // A blocked destination is never entered either, so the route then ends at the nearest
            // tile.
            if (!node || node->IsBlocked()) continue;
            Place& next = placeOf(*node);
            const int32_t cost = place.gCost + GridNode::SIZE * GridNode::SIZE;
            const bool isOpen = openSet.Contains(&next);
            // A closed place is not opened again, even if a cheaper way to it turns up.
            if (next.isClosed || (isOpen && cost >= next.gCost)) continue;
            next.gCost = cost;
            next.hCost = node->GetSqrDistance(destination);
            next.parent = &place;
            if (isOpen)
                openSet.UpdateItem(&next);
            else
                openSet.Add(&next);
        }
    }

    // From the end back, without those in the middle of a straight way.
    Route route{end != nullptr, {}};
    const Place* place = end ? end : nearest;
    const auto step = [](const Place& to) { return to.parent ? to.node->index - to.parent->node->index : Point{}; };
    // A tile stays if the step into it differs from the step out of it. (0,0), (1,0), (2,0), (2,1)
    // becomes (0,0), (2,0), (2,1). The zero step at the start keeps the end.
    for (Point last{}; place; last = step(*place), place = place->parent)
        if (place->parent == nullptr || step(*place) != last) route.waypoints.push_back(place->node);
    std::ranges::reverse(route.waypoints);
    return route;
}

}  // namespace Kelvane::Orvo
