#pragma once
#include <array>
#include <cstdint>

#include "engine/core/Object.h"
#include "engine/core/Vectors.h"
#include "game/AI/PeepTypes.h"
#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

enum class CompassDirection : int32_t { NorthWest, North, NorthEast, East, SouthEast, South, SouthWest, West };

// The four in which guests walk, in the order in which neighbours are asked.
inline constexpr std::array CARDINAL_DIRECTIONS{CompassDirection::North, CompassDirection::East, CompassDirection::South,
                                                CompassDirection::West};

// The step to the next tile. North is the grid's +y and the world's +z.
constexpr Point GetGridOffset(CompassDirection direction) {
    constexpr std::array<Point, 8> OFFSETS{{{-1, 1}, {0, 1}, {1, 1}, {1, 0}, {1, -1}, {0, -1}, {-1, -1}, {-1, 0}}};
    return OFFSETS[static_cast<size_t>(direction)];
}

// A tile of the park as those see it who walk: a place, whether it is open, and the eight tiles around it.
class GridNode : public engine::Object {
public:
    static constexpr int32_t SIZE = 10;  // of a tile, in the world

    GridNode(Point position, Point index) : position(position), index(index) {}

    const Point position;  // of its centre in the world, whose x and z it holds
    const Point index;     // column and row in the grid
    NodeStatus status = NodeStatus::Blocked;

    bool IsBlocked() const { return status == NodeStatus::Blocked; }
    engine::Vector3 Get3DPosition() const { return {position.x, 0, position.y}; }
    // Where guests come in and leave, on the middle of the tile's south edge.
    engine::Vector3 GetEntrancePosition() const { return {position.x, 0, position.y - SIZE / 2}; }

    int32_t GetSqrDistance(const GridNode& other) const {
        const Point step{other.position.x - position.x, other.position.y - position.y};
        return step.x * step.x + step.y * step.y;
    }

    // None past the edge of the grid. The grid links its tiles once, and they go together.
    GridNode* GetNeighborAtConnection(CompassDirection direction) const { return neighbours[static_cast<size_t>(direction)]; }
    void AddNeighbour(CompassDirection direction, GridNode* node) { neighbours[static_cast<size_t>(direction)] = node; }

private:
    std::array<GridNode*, 8> neighbours{};
};

}  // namespace Kelvane::Orvo
