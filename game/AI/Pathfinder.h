#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/Object.h"
#include "game/Core/Containers/Heap.h"
#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

class GridNode;

// Finds ways over the open tiles of a park. The world has one for all who walk, and it serves one search after the other.
class Pathfinder final : public engine::Object {
public:
    struct Route {
        bool reachesDestination = false;
        // The origin, each turn, and the end: without a way the nearest tile that could be reached.
        std::vector<const GridNode*> waypoints;
    };

    explicit Pathfinder(Point gridSize);
    // Who walks asks first, and counts. When many set out at once, only as many search in one frame as the device can bear.
    bool MaySearch();
    // Only straight steps. The origin itself may be blocked.
    Route OptimizedAStar(const GridNode& origin, const GridNode& destination);

private:
    // What the search knows of a tile. It counts only while `search` is the current one, so nothing is cleared between searches.
    struct Place {
        const GridNode* node = nullptr;
        Place* parent = nullptr;
        int32_t gCost = 0, hCost = 0, heapIndex = 0;
        uint32_t search = 0;
        bool isClosed = false;
        int32_t CompareTo(const Place& other) const;
    };

    Point gridSize;
    std::vector<Place> places;  // by column and row of the tile
    Heap<Place> openSet;
    uint32_t currentSearch = 0;
    int64_t frame = 0;
    int32_t searchesInFrame = 0;
};

}  // namespace Kelvane::Orvo
