#include <map>

#include "engine/scene/SceneWorld.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/GameDatabase/SettingsProvider.h"
#include "game/Gfx/LightSystem.h"
#include "game/Gfx/QualitySettings.h"
#include "game/Park/World/GroundPictures.h"
#include "game/Park/World/PathShape.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

TEST(PathShapeTest, FollowsTheNeighbours) {
    using enum TileTypeForPathProp;
    struct Case {
        uint8_t pattern;
        TileTypeForPathProp type;
        int32_t turns;
    };
    for (const auto& [pattern, type, turns] :
         {Case{0, None, 0}, {4, StraightEnd, 0}, {6, StraightEnd, 0}, {1, StraightEnd, 1}, {16, StraightEnd, 3}, {68, Straight, 0}, {17, Straight, 1},
          {238, Straight, 0}, {5, Corner, 0}, {20, Corner, 3}, {84, TShapeIntersection, 0}, {81, TShapeIntersection, 3}, {28, CornerFull, 0},
          {112, CornerFull, 3}, {92, TShapeFull01R, 0}, {197, TShapeFull01R, 2}, {71, TShapeFull01L, 0}, {124, StraightFull, 0}, {241, StraightFull, 3},
          {85, None, 0}, {255, None, 0}}) {
        const PathShape shape = FindPathShape(pattern);
        EXPECT_EQ(shape.type, type) << int{pattern};
        EXPECT_EQ(static_cast<int32_t>(shape.orientation), turns) << int{pattern};
    }
}

class GroundTest : public BusyParkTest {
protected:
    static engine::SceneObject& Props() { return *engine::SceneWorld::Get().ActiveScene().Root("PathProps"); }
    // How many of each kind stand on a tile.
    static std::map<std::string, int> PropsOn(Point tile) {
        std::map<std::string, int> found;
        const engine::Vector3 middle = World::Instance()->GetPositionFromBlockIndex(tile);
        for (const engine::SceneObject* const prop : Props().Children()) {
            const engine::Vector3 away = glm::abs(prop->Position() - middle);
            if (away.x < 5 && away.z < 5) ++found[prop->Name().substr(0, prop->Name().find('('))];
        }
        return found;
    }
    static void BuildSmallPark();
};

TEST_F(GroundTest, FurnishesPathsAsTheyLie) {
    OpenPark();
    PaintPaths({{40, 20}, {40, 21}, {40, 22}, {40, 23}, {40, 24}, {40, 25}, {40, 26}});
    World::Instance()->PlacePathProps();
    using Found = std::map<std::string, int>;
    EXPECT_EQ(PropsOn({40, 20}), (Found{{"Path_LampBanner", 1}}));
    EXPECT_EQ(PropsOn({40, 21}), (Found{{"Path_Bench", 2}}));
    EXPECT_EQ(PropsOn({40, 22}), (Found{{"Path_Lamp", 2}}));
    EXPECT_EQ(PropsOn({40, 24}), (Found{{"Path_Lamp", 2}}));
    EXPECT_EQ(PropsOn({40, 25}), Found()) << "the fifth has no partner";

    const engine::Ref<engine::SceneObject> bench = Props().Child(size_t{0});
    World::Instance()->PlacePathProps();
    Frames(2);
    EXPECT_TRUE(bench) << "what stands right stays";

    Place("Flat_BumperCars", {41, 21});
    Pass(3);
    EXPECT_EQ(PropsOn({40, 22}), (Found{{"Path_LampBanner", 1}})) << "guests go in on its other side";
}

// A small park: two streets, an avenue and a place with a fountain between them, a promenade by the gate, and trees wherever there is room.
void GroundTest::BuildSmallPark() {
    constexpr int32_t PAVING = 1, COBBLES = 2, PLANKS = 3;
    World& world = *World::Instance();
    const auto pave = [&](Point from, Point to, int32_t kind) {
        std::vector<Point> tiles;
        for (int32_t x = from.x; x <= to.x; ++x)
            for (int32_t y = from.y; y <= to.y; ++y) tiles.push_back({x, y});
        PaintPaths(tiles);
        for (const Point tile : tiles) world.SetBlockTileType(world.GetPositionFromBlockIndex(tile), TileTextureType::Path, kind, true);
    };
    pave({32, 0}, {33, 17}, PAVING);
    pave({20, 9}, {46, 10}, PAVING);
    pave({20, 16}, {46, 17}, PAVING);
    pave({22, 3}, {44, 4}, PLANKS);
    pave({31, 8}, {34, 11}, COBBLES);
    for (const auto& [card, tile] :
         {std::pair{"Prop_Fountain", Point{32, 9}}, {"Flat_Teacups", {22, 6}}, {"Resto_BrainFreeze", {26, 7}}, {"Shop_BalloonBunch", {29, 8}},
          {"Resto_BurgerStand", {36, 7}}, {"Resto_PancakeTower", {40, 6}}, {"Flat_SwingingGalleon", {20, 11}}, {"Flat_MerryGoRound", {27, 11}},
          {"Flat_RocketRing", {36, 11}}, {"Flat_BooManor", {41, 11}}, {"Flat_GrandWheel", {21, 18}}, {"Flat_SkySwings", {28, 18}},
          {"Flat_GulpTower", {36, 18}}, {"Flat_DizzyOctopus", {40, 18}}, {"Utilities_Toilets", {27, 5}}, {"Utilities_Information", {35, 5}},
          {"Shop_GiantTeddyBearStand", {38, 5}}, {"Utilities_Janitor", {45, 7}}, {"Utilities_Entertainer_Panda", {18, 9}}})
        Place(card, tile);
    static constexpr const char* GREEN[] = {"Prop_OakTree", "Prop_FlowerBed", "Prop_CherryTree", "Prop_OakTree", "Prop_FlowerBed"};
    for (int32_t x = 18; x < 48; ++x)
        for (int32_t y = 1; y < 24; ++y) {
            const WorldBlock& block = *world.GetBlock({x, y});
            if (Chance(x, y, 3) < 0.24f && !block.HasParkEntity() && !block.IsUsingPathTexture() && !block.IsLocked())
                Place(GREEN[static_cast<size_t>(Chance(x, y, 4) * 5)], {x, y});
        }
}

// By day, at dusk and at night, from near and far.
TEST_F(GroundTest, IsLitThroughTheDay) {
    const bool makesPictures = std::getenv("PICTURES");
    OpenPark(makesPictures);
    if (makesPictures) BuildSmallPark();
    LightSystem& light = Park::Instance()->GetLightSystem();
    light.SetDayNightCycleMode(true);
    ParkCamera& camera = *CameraUtils::GetParkCamera();
    for (const DayNightState state : {DayNightState::Day, DayNightState::Sunset, DayNightState::Night}) {
        light.SetDayState(state);
        EXPECT_EQ(light.IsNightTime(), state == DayNightState::Night);
        if (!makesPictures) continue;
        Pass(30);
        for (const auto& [name, distance] : {std::pair{"Near", 8.f}, {"Usual", 16.f}, {"Far", 24.6f}}) {
            camera.SetDestinationPosition({10, -225});
            camera.SetZoomDistance(distance);
            Pass(1.5);
            SavePicture(std::string("Ground") + (state == DayNightState::Day ? "Day" : state == DayNightState::Night ? "Night" : "Dusk") + name);
        }
    }
    if (!makesPictures) return;
    for (const char* const level : {"Low", "High"}) {
        QualitySettings::Instance()->ApplySettings(SettingsProvider::Instance()->GetSettingsByName(level));
        Pass(1);
        SavePicture(std::string("GroundNight") + level);
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
