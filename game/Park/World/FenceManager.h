#pragma once
#include <functional>
#include <memory>
#include <span>
#include <unordered_map>

#include "engine/core/Vectors.h"
#include "engine/resources/Template.h"
#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

class ParkFence;

// The fences along the edge of the land that the player owns.
class FenceManager final : public engine::Object {
public:
    // `canPlaceFence` tells of a square whether it is locked. Outside the grid all is.
    FenceManager(Point gridDimensions, std::function<bool(Point)> canPlaceFence);

    void AddOrRemoveFences(std::span<const Point> coordinates);  // on the four edges of each of these squares
    void TintFences(const engine::Color& colorToTint);
    void RemoveFencesTint();
    void Dispose();

    // Edges and middles of squares stand on a grid twice as fine: a middle is odd in both coordinates, an edge in one.
    static Point Convert(Point coordinate) { return {2 * coordinate.x + 1, 2 * coordinate.y + 1}; }
    static Point GetParkTileIndexesFromFenceGridCoordinate(Point coordinate) { return {8 * coordinate.x, 8 * coordinate.y}; }

private:
    Point gridDimensions;
    std::function<bool(Point)> canPlaceFence;
    std::unordered_map<Point, engine::Ref<ParkFence>> fencesByCoordinates;  // by edge
    std::shared_ptr<engine::Template> fenceTemplate;                        // of the kind of park
};

}  // namespace Kelvane::Orvo
