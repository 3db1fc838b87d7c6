/*
 * Checks how paths look and how the ground is lit. The first test needs no park: it feeds
 * neighbour patterns to FindPathShape and compares shape and turns. The others open a park through
 * GroundTest, whose PropsOn counts by name what stands on a tile, so that furnishing can be
 * compared before and after a change. The light test checks when it counts as night, and with
 * PICTURES set it also saves views for the eye.
 */
#include <map>

#include "engine/scene/SceneWorld.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/GameDatabase/SettingsProvider.h"
#include "game/Gfx/LightSystem.h"
#include "game/Gfx/QualitySettings.h"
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
    // The patterns are sums of bits. 68 is 64 + 4 and gives a straight; 238 adds 2, 8, 32 and 128
    // to it and stays one. But 8 matters between 4 and 16: 20 is a plain corner, 28 a full one.
    for (const auto& [pattern, type, turns] :
         {Case{0, None, 0},       {4, StraightEnd, 0},    {6, StraightEnd, 0},         {1, StraightEnd, 1},
          {16, StraightEnd, 3},   {68, Straight, 0},      {17, Straight, 1},           {238, Straight, 0},
          {5, Corner, 0},         {20, Corner, 3},        {84, TShapeIntersection, 0}, {81, TShapeIntersection, 3},
          {28, CornerFull, 0},    {112, CornerFull, 3},   {92, TShapeFull01R, 0},      {197, TShapeFull01R, 2},
          {71, TShapeFull01L, 0}, {124, StraightFull, 0}, {241, StraightFull, 3},      {85, None, 0},
          {255, None, 0}}) {
        const PathShape shape = FindPathShape(pattern);
        // Without the conversion to int, a uint8_t would be printed as a character.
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
            // A tile reaches 5 to each side of its middle; height is ignored, and a prop exactly
            // on the border counts for neither tile.
            const engine::Vector3 away = glm::abs(prop->Position() - middle);
            // The name is cut at the first bracket, so "Path_Lamp(3)" would count as "Path_Lamp";
            // a name without one is kept whole.
            if (away.x < 5 && away.z < 5) ++found[prop->Name().substr(0, prop->Name().find('('))];
        }
        return found;
    }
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

    // Held across a second placement with nothing changed: if the props were torn down and built
    // anew, this reference would be lost two frames later.
    const engine::Ref<engine::SceneObject> bench = Props().Child(size_t{0});
    World::Instance()->PlacePathProps();
    Frames(2);
    EXPECT_TRUE(bench) << "what stands right stays";

    // PlacePathProps isn't called here: placing the ride beside the path has to change the props
    // by itself.
    Place("Flat_BumperCars", {41, 21});
    Pass(3);
    EXPECT_EQ(PropsOn({40, 22}), (Found{{"Path_LampBanner", 1}})) << "guests go in on its other side";
    GoToHub();
    OpenFromHub();
    EXPECT_EQ(PropsOn({40, 22}), (Found{{"Path_LampBanner", 1}})) << "they are still there when the player comes back";
}

// By day, at dusk and at night, from near and far.
TEST_F(GroundTest, IsLitThroughTheDay) {
    // It is enough that PICTURES is set, whatever its value.
    const bool makesPictures = std::getenv("PICTURES");
    OpenPark(makesPictures);
    if (makesPictures) ParkBuilder::BuildSmallPark();
    LightSystem& light = Park::Instance()->GetLightSystem();
    light.SetDayNightCycleMode(true);
    ParkCamera& camera = *CameraUtils::GetParkCamera();
    const auto name = [](DayNightState state) {
        return std::string("Ground") + (state == DayNightState::Day ? "Day" : state == DayNightState::Night ? "Night" : "Dusk");
    };
    for (const DayNightState state : {DayNightState::Day, DayNightState::Sunset, DayNightState::Night}) {
        light.SetDayState(state);
        // Sunset must not count as night yet.
        EXPECT_EQ(light.IsNightTime(), state == DayNightState::Night);
        if (!makesPictures) continue;
        Pass(30);
        // Three distances for each of three states make nine pictures, with names such as
        // "GroundDuskNear".
        for (const auto& [from, distance] : {std::pair{"Near", 8.f}, {"Usual", 16.f}, {"Far", 24.6f}}) {
            camera.SetDestinationPosition({10, -225});
            camera.SetZoomDistance(distance);
            Pass(1.5);
            SavePicture(name(state) + from);
        }
    }
    if (!makesPictures) return;
    // Quality is changed only after the nine pictures above, so those show the settings the park
    // opened with.
    for (const DayNightState state : {DayNightState::Day, DayNightState::Night}) {
        light.SetDayState(state);
        Pass(30);
        for (const char* const level : {"Low", "High"}) {
            QualitySettings::Instance()->ApplySettings(SettingsProvider::Instance()->GetSettingsByName(level));
            Pass(1);
            SavePicture(name(state) + level);
        }
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
