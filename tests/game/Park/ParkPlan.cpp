#include "tests/game/Park/ParkPlan.h"

#include <algorithm>

namespace Kelvane::Orvo {

// What fits beside each street, from the boulevard outwards, to the left and to the right.
static const std::vector<Point> ROWS[ParkPlan::STREETS][2] = {
    {{{3, 3}, {2, 2}, {3, 5}, {2, 2}}, {{2, 2}, {3, 3}, {3, 4}, {2, 2}}}, {{{2, 2}, {3, 3}, {2, 2}, {4, 5}}, {{3, 4}, {2, 3}, {3, 3}, {2, 2}}},
    {{{3, 3}, {2, 2}}, {{2, 2}, {3, 3}}},                                 {{{4, 4}, {2, 2}}, {{4, 4}, {2, 2}}},
    {{{3, 3}, {2, 2}, {3, 3}, {2, 2}}, {{2, 2}, {3, 4}, {2, 3}, {3, 3}}}, {{{2, 3}, {3, 3}, {5, 6}}, {{4, 4}, {3, 6}, {3, 3}}},
    {{{3, 3}, {3, 3}, {2, 2}, {2, 2}}, {{3, 3}, {3, 3}, {2, 2}, {2, 2}}}};

ParkPlan::ParkPlan(Point gateTile) : gate(gateTile) {
    for (int32_t street = 0; street < STREETS; ++street) {
        const int32_t y = RowOf(street);
        for (const int32_t side : {-1, 1}) {
            int32_t x = gate.x + 2 * side;
            for (const Point size : ROWS[street][side > 0]) {
                buildings.push_back({{side > 0 ? x : x - size.x + 1, y + 1}, size, street});
                x += (size.x + 1) * side;
                plants.push_back({{x - side, y + 1}, {1, 1}, street});
            }
            if (street > 0) ornaments.push_back({{side > 0 ? gate.x + 2 : gate.x - 3, y - 2}, {2, 2}, street});
        }
        Plant(street);
    }
    yards = {{gate.x + 9, RowOf(COASTER_STREET) + 1}, {gate.x - 15, RowOf(COASTER_STREET) + 1}};
}

// Its hedge, and what stands in the middle of the boulevard beyond it.
void ParkPlan::Plant(int32_t street) {
    const int32_t y = RowOf(street);
    for (int32_t x = LeftEnd(street); x <= RightEnd(street); ++x)
        if (std::abs(x - gate.x) > 4 && x % 2 == 0) plants.push_back({{x, y - 1}, {1, 1}, street});
    for (int32_t i = 1; y + i < RowOf(street + 1); ++i) plants.push_back({{gate.x, y + i}, {1, 1}, street});
}

std::vector<std::pair<Point, Point>> ParkPlan::PathsOf(int32_t street) const {
    const int32_t y = RowOf(street), last = street ? RowOf(street - 1) : 1;
    return {{{gate.x - 1, last}, {gate.x - 1, y}},
            {{gate.x + 1, last}, {gate.x + 1, y}},
            {{gate.x, y}, {LeftEnd(street), y}},
            {{gate.x, y}, {RightEnd(street), y}}};
}

ParkPlan::Site* ParkPlan::FindSite(std::vector<Site>& sites, Point size, int32_t streets) {
    Site* best = nullptr;
    const int32_t area = size.x * size.y;
    const auto waste = [](const Site& site) { return site.street * 6 + site.size.x * site.size.y; };
    for (Site& site : sites) {
        const bool fits = site.size.x >= size.x && site.size.y >= size.y && site.size.x * site.size.y <= 2 * area;
        if (fits && !site.isTaken && site.street < streets && (!best || waste(site) < waste(*best))) best = &site;
    }
    return best;
}

}  // namespace Kelvane::Orvo
