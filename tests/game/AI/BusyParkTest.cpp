/*
 * Lays out a small park through ParkBuilder for the tests of guests: first the streets, then
 * buildings placed by the names of their cards. Guests reads back who is there from below the
 * spawner's object.
 */
#include "tests/game/AI/BusyParkTest.h"

#include "engine/scene/SceneObject.h"
#include "game/AI/GuestPeepComponent.h"
#include "game/DebugTools/ParkBuilder.h"

namespace Kelvane::Orvo {

void BusyParkTest::PaintPaths(const std::vector<Point>& tiles, TileTextureType type) { ParkBuilder::PaintPaths(tiles, type); }

// A street up x = 32 from y = 0 to 19, and a ring from (20, 8) to (44, 19). The crossings (32, 8)
// and (32, 19) are listed twice, so the 90 entries are 88 tiles.
std::vector<Point> BusyParkTest::Streets() {
    std::vector<Point> tiles;
    for (int32_t y = 0; y < 20; ++y) tiles.push_back({32, y});
    for (int32_t x = 20; x < 45; ++x) tiles.push_back({x, 8}), tiles.push_back({x, 19});
    for (int32_t y = 9; y < 19; ++y) tiles.push_back({20, y}), tiles.push_back({44, y});
    return tiles;
}

std::shared_ptr<ParkEntity> BusyParkTest::Place(const std::string& card, Point tile) { return ParkBuilder::Place(card, tile); }

void BusyParkTest::BuildPark() {
    PaintPaths(Streets());
    for (const Point place : {Point{33, 9}, {38, 9}, {27, 9}, {22, 9}, {33, 14}}) Place("Flat_BumperCars", place);
    for (const Point place : {Point{30, 5}, {36, 20}}) Place("Resto_BurgerStand", place);
    for (const Point place : {Point{33, 6}, {21, 13}}) Place("Utilities_Toilets", place);
    Place("Shop_BalloonBunch", {24, 7});
}

std::vector<GuestPeepComponent*> BusyParkTest::Guests() {
    // Guests whose objects are switched off are listed as well.
    return Spawner().Host().GetAllBelow<GuestPeepComponent>(engine::Inactive::Include);
}

}  // namespace Kelvane::Orvo
