#pragma once
#include <functional>
#include <span>
#include <unordered_map>

#include "engine/core/Vectors.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

// The fences of the land: a white one around all of it, and stakes with a rope where the player's own ends and the next is for sale.
class FenceManager final : public engine::Object {
public:
    // `isLocked` tells it of a square, all of which lie within the grid.
    FenceManager(Point gridDimensions, std::function<bool(Point)> isLocked);

    void AddOrRemoveFences(std::span<const Point> coordinates);  // on the four edges of each of these squares, as they are wanted now
    void TintFences(const engine::Color& colorToTint);
    void RemoveFencesTint();
    void Dispose();

    // Edges and middles of squares stand on a grid twice as fine: a middle is odd in both coordinates, an edge in one.
    static Point Convert(Point coordinate) { return {2 * coordinate.x + 1, 2 * coordinate.y + 1}; }
    static Point GetParkTileIndexesFromFenceGridCoordinate(Point coordinate) { return {8 * coordinate.x, 8 * coordinate.y}; }

private:
    enum class Kind { None, Border, BorderByGate, Stakes };
    struct Piece {
        Kind kind = Kind::None;
        engine::Ref<engine::SceneObject> object;
    };
    Kind WantedAt(Point square, Point neighbour) const;
    void Put(Point edge, Kind kind);

    Point gridDimensions;
    std::function<bool(Point)> isLocked;
    std::unordered_map<Point, Piece> piecesByEdge;
};

}  // namespace Kelvane::Orvo
