/*
 * Paints a ring of paths with one street through it, then places a fixed table of rides, stalls
 * and props by their card names, all through ParkBuilder. The tiles in the table are chosen around
 * these streets, so moving either means checking the other.
 */
#include "app/SmallPark.h"

#include <vector>

#include "game/DebugTools/ParkBuilder.h"

using namespace Kelvane::Orvo;

namespace {

struct Building {
    const char* card;
    Point tile;
};
constexpr Building BUILDINGS[] = {
    {"Flat_MerryGoRound", {33, 3}},   {"Resto_BurgerStand", {30, 3}},  {"Flat_BumperCars", {33, 9}},     {"Flat_Teacups", {38, 9}},
    {"Flat_SkySwings", {27, 9}},      {"Flat_SwingingGalleon", {21, 9}}, {"Flat_BooManor", {33, 14}},    {"Flat_DizzyOctopus", {28, 15}},
    {"Flat_GrandWheel", {36, 20}},    {"Resto_PizzaVolcano", {28, 20}}, {"Utilities_Toilets", {30, 6}}, {"Shop_BalloonBunch", {33, 7}},
    {"Prop_Fountain", {38, 14}},      {"Prop_OakTree", {41, 13}},       {"Prop_CherryTree", {42, 15}},   {"Prop_OakTree", {40, 16}},
    {"Prop_CherryTree", {25, 13}},    {"Prop_OakTree", {23, 15}},       {"Prop_FlowerBed", {31, 2}},     {"Prop_FlowerBed", {33, 2}},
    {"Shop_GiantTeddyBearStand", {36, 6}}, {"Resto_BrainFreeze", {27, 6}}, {"Prop_CherryTree", {39, 6}}, {"Prop_OakTree", {25, 5}},
};

// The street at x = 32 runs from y = 0 to 19 and halves a ring with the corners (20, 8) and (44,
// 19). The columns cover y = 9 to 18 alone, because the rows hold the corners already.
void LayStreets() {
    std::vector<Point> tiles;
    for (int32_t y = 0; y < 20; ++y) tiles.push_back({32, y});
    for (int32_t x = 20; x < 45; ++x) tiles.push_back({x, 8}), tiles.push_back({x, 19});
    for (int32_t y = 9; y < 19; ++y) tiles.push_back({20, y}), tiles.push_back({44, y});
    ParkBuilder::PaintPaths(tiles);
}

}  // namespace

void BuildSmallPark() {
    LayStreets();
    for (const auto& [card, tile] : BUILDINGS) ParkBuilder::Place(card, tile);
}
