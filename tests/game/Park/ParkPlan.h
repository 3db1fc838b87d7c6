#pragma once
#include <cstdint>
#include <utility>
#include <vector>

#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

// A park as one would like to have it, for tests that build one: from the gate a boulevard with plants in its middle, streets across it
// with rides behind and stalls before them, hedges, fountains at the crossings, and room for two coasters.
class ParkPlan {
public:
    static constexpr int32_t STREETS = 7, STREETS_ON_FIRST_LAND = 4, COASTER_STREET = 2;
    static int32_t RowOf(int32_t street) { return 2 + 7 * street; }

    struct Site {
        Point tile, size;
        int32_t street = 0;
        bool isTaken = false;
        // At its street.
        Point PlaceFor(Point building) const { return {tile.x, tile.y < RowOf(street) ? tile.y + size.y - building.y : tile.y}; }
    };
    explicit ParkPlan(Point gate);

    // The boulevard up to a street, on both sides of its plants, and the street: from and to.
    std::vector<std::pair<Point, Point>> PathsOf(int32_t street) const;

    // Free and not much too large, the nearest to the gate of the first so many streets. None when there is none.
    static Site* FindSite(std::vector<Site>& sites, Point size, int32_t streets);
    std::vector<Site> buildings, ornaments, plants;
    std::vector<Point> yards;  // for coasters, by their lowest tile

private:
    void Plant(int32_t street);
    bool IsFree(const Site& site) const;
    int32_t LeftEnd(int32_t street) const { return gate.x - (street == COASTER_STREET + 1 ? 8 : 15); }
    int32_t RightEnd(int32_t street) const { return gate.x + (street == COASTER_STREET + 1 ? 8 : 14); }
    Point gate;
};

}  // namespace Kelvane::Orvo
