/*
 * Lays out a whole park on the tile grid before anything is built. The constructor sets the
 * coaster yards, then buildings, ornaments and stalls, and at last the plants. This order matters,
 * because stalls and plants are tested with IsFree against what the lists already hold. PathsOf
 * then gives the paths of a street, and FindSite picks a place out of one of the lists.
 */
#include "tests/game/Park/ParkPlan.h"

#include <algorithm>

#include "game/DebugTools/ParkBuilder.h"

namespace Kelvane::Orvo {

// What fits behind each street, from the boulevard outwards, to the left and to the right.
static const std::vector<Point> ROWS[ParkPlan::STREETS][2] = {{{{3, 3}, {2, 2}, {3, 5}, {2, 2}}, {{2, 2}, {3, 3}, {3, 4}, {2, 2}}},
                                                              {{{2, 2}, {3, 3}, {2, 2}, {4, 5}}, {{3, 4}, {2, 3}, {3, 3}, {2, 2}}},
                                                              {{{3, 3}, {2, 2}}, {{2, 2}, {3, 3}}},
                                                              {{{4, 4}, {2, 2}}, {{4, 4}, {2, 2}}},
                                                              {{{3, 3}, {2, 2}, {3, 3}, {2, 2}}, {{2, 2}, {3, 4}, {2, 3}, {3, 3}}},
                                                              {{{2, 3}, {3, 3}, {4, 5}}, {{4, 4}, {3, 5}, {3, 3}}},
                                                              {{{3, 3}, {3, 3}, {2, 2}, {2, 2}}, {{3, 3}, {3, 3}, {2, 2}, {2, 2}}}};
static constexpr int32_t STALLS[] = {6, 13};  // before the street, from the boulevard

ParkPlan::ParkPlan(Point gateTile) : gate(gateTile) {
    yards = {{gate.x + 9, RowOf(COASTER_STREET) + 1}, {gate.x - 15, RowOf(COASTER_STREET) + 1}};
    for (int32_t street = 0; street < STREETS; ++street)
        for (const int32_t side : {-1, 1}) {
            // To the left x is the right edge of a building: a width of 3 from gate.x - 2 gives
            // tile gate.x - 4, and the next edge is gate.x - 6, which leaves one tile between them
            // for a plant.
            int32_t x = gate.x + 2 * side;
            for (const Point size : ROWS[street][side > 0]) {
                buildings.push_back({{side > 0 ? x : x - size.x + 1, RowOf(street) + 1}, size, street});
                x += (size.x + 1) * side;
            }
        }
    for (int32_t street = 1; street < STREETS; ++street)
        for (const int32_t side : {-1, 1}) {
            const int32_t y = RowOf(street) - 2;
            // Not tested for room, so the first building behind the street before may be at most 4
            // deep.
            ornaments.push_back({{side > 0 ? gate.x + 2 : gate.x - 3, y}, {2, 2}, street});
            for (const int32_t away : STALLS) {
                const Site stall{{side > 0 ? gate.x + away : gate.x - away - 1, y}, {2, 2}, street};
                // The 4 by 5 building behind street 1 on the left reaches row 14, where the outer
                // stall of street 2 would begin, so that stall is left out.
                if (stall.tile.x >= LeftEnd(street) && stall.tile.x < RightEnd(street) && IsFree(stall)) buildings.push_back(stall);
            }
        }
    for (int32_t street = 0; street < STREETS; ++street) Plant(street);
}

bool ParkPlan::IsFree(const Site& site) const {
    const auto overlaps = [&](const Site& other) {
        return site.tile.x < other.tile.x + other.size.x && other.tile.x < site.tile.x + site.size.x &&
               site.tile.y < other.tile.y + other.size.y && other.tile.y < site.tile.y + site.size.y;
    };
    return std::ranges::none_of(buildings, overlaps) && std::ranges::none_of(ornaments, overlaps) &&
           std::ranges::none_of(yards, [&](Point yard) {
               return overlaps({yard, ParkBuilder::COASTER_SIZE});
           });
}

// The middle of the boulevard, the gaps between the buildings, and a hedge along the street's near side.
void ParkPlan::Plant(int32_t street) {
    const int32_t y = RowOf(street);
    std::vector<Point> tiles;
    const int32_t end = street + 1 < STREETS ? RowOf(street + 1) : y + 4;  // behind the last street the land ends
    for (int32_t i = 1; y + i < end; ++i) tiles.emplace_back(gate.x, y + i);
    for (int32_t x = LeftEnd(street); x <= RightEnd(street); ++x) {
        if (std::abs(x - gate.x) < 2) continue;
        tiles.emplace_back(x, y + 1);
        if (x % 2 == 0) tiles.emplace_back(x, y - 1);
    }
    for (const Point tile : tiles)
        if (const Site plant{tile, {1, 1}, street}; IsFree(plant)) plants.push_back(plant);
}

std::vector<std::pair<Point, Point>> ParkPlan::PathsOf(int32_t street) const {
    // Starts at the street before, so the boulevard is whole only if every street from 0 on is
    // laid.
    const int32_t y = RowOf(street), last = street ? RowOf(street - 1) : 1;
    return {{{gate.x - 1, last}, {gate.x - 1, y}},
            {{gate.x + 1, last}, {gate.x + 1, y}},
            {{gate.x, y}, {LeftEnd(street), y}},
            {{gate.x, y}, {RightEnd(street), y}}};
}

ParkPlan::Site* ParkPlan::FindSite(std::vector<Site>& sites, Point size, int32_t streets) {
    Site* best = nullptr;
    const int32_t area = size.x * size.y;
    // Each street further out weighs as much as 6 tiles: a free 3 by 3 on the first street (9)
    // beats a 2 by 2 on the second (6 + 4).
    const auto waste = [](const Site& site) { return site.street * 6 + site.size.x * site.size.y; };
    for (Site& site : sites) {
        // At most 2.25 times the area asked for: 2 by 2 may take 3 by 3, but not 3 by 4.
        const bool fits = site.size.x >= size.x && site.size.y >= size.y && 4 * site.size.x * site.size.y <= 9 * area;
        if (fits && !site.isTaken && site.street < streets && (!best || waste(site) < waste(*best))) best = &site;
    }
    // Points into the list, so it holds only until the list grows. Marking the site as taken is
    // left to the caller.
    return best;
}

}  // namespace Kelvane::Orvo
