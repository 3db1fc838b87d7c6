/*
 * Checks that the landmarks around a park keep clear of its fence and stand on level ground, for
 * the main park, the water park and the main park after it has grown. The tests open a park first,
 * because the check measures against the World and the active scene of that moment. Between the
 * checks they take pictures from many sides, but only when the environment asks for them;
 * otherwise the picture helpers return at once and just the landmark check is left.
 */
#include "engine/physics/Collider.h"
#include "engine/scene/SceneWorld.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/Gfx/LightSystem.h"
#include "game/Park/BigParkConverter.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/Landform.h"
#include "game/Park/World/World.h"
#include "tests/game/Park/ParkTest.h"
#include "tests/game/Park/Seat.h"

namespace Kelvane::Orvo {
namespace {

class CountryTest : public ParkTest {
protected:
    // Only a missing variable turns pictures off. One that is set to nothing still gives a
    // pointer, which counts as true.
    static bool MakesPictures() { return std::getenv("PICTURES"); }
    void Picture(const std::string& name, engine::Vector2 ground, float distance = 24.6f, float yaw = 0) {
        if (!MakesPictures()) return;
        ParkCamera& camera = *CameraUtils::GetParkCamera();
        camera.SetRotation(yaw);
        camera.SetZoomDistance(distance);
        camera.SetDestinationPosition(ground);
        // The camera gets its new place only as a destination, so time has to pass before the
        // picture is saved.
        Pass(2);
        SavePicture("Country" + name);
    }
    // As from a coaster.
    void PictureFromAbove(const std::string& name, const engine::Vector3& from, float yaw) {
        if (!MakesPictures()) return;
        // The seat lives until the method ends, so it is still there while the frames run and the
        // picture is saved.
        const Seat seat(from, {7, yaw, 0});
        Frames(2);
        SavePicture("Country" + name);
    }
    void PictureWaterPark() {
        std::vector<Point> paths;
        // An avenue two tiles wide runs up the middle and a street two tiles wide crosses it at
        // rows 8 and 9. With a middle of 20 the avenue takes columns 20 and 21 and the street
        // columns 8 to 33. The four tiles of the crossing are in the list twice.
        const int32_t middle = World::Instance()->Size().x / 2;
        for (int32_t y = 0; y < 16; ++y) paths.insert(paths.end(), {{middle, y}, {middle + 1, y}});
        for (int32_t x = middle - 12; x < middle + 14; ++x) paths.insert(paths.end(), {{x, 8}, {x, 9}});
        ParkBuilder::PaintPaths(paths);
        // The x is counted from the middle column, the y from the edge of the grid: with a middle
        // of 20 the first one goes to {15, 10}.
        for (const auto& [card, x, y] : {std::tuple{"WP_PirateSplash", -5, 10},
                                         {"WP_SnailSlide", 2, 10},
                                         {"WP_CoconutBar", -2, 6},
                                         {"WP_RubberRings", 2, 6},
                                         {"WP_PaddlingPool", -7, 5},
                                         {"WP_LollyLighthouse", 5, 6},
                                         {"WP_KrakenCanyon", 7, 10},
                                         {"WP_SandCastle", 8, 6}})
            ParkBuilder::Place(card, {middle + x, y});
        Pass(30);
        for (const auto& [name, distance] : {std::pair{"WaterParkNear", 8.f}, {"WaterParkUsual", 16.f}, {"WaterParkFar", 24.6f}})
            Picture(name, {10, -static_cast<float>(World::Instance()->Size().y * 5 - 90)}, distance);
    }
    // Beyond the fence, on dry and flat ground.
    static void ExpectLandmarksStandFree(bool isBeach) {
        const Bbox2_s park = World::Instance()->GetWorldBounds();
        // Landform is asked in distances from the middle of the park, so each corner has the
        // middle taken off. Bounds from -100 to 300 give a half of 200 and a middle of 100, and a
        // corner at 320 is asked for as 220.
        const engine::Vector2 half = (park.m_max - park.m_min) * 0.5f, middle = (park.m_max + park.m_min) * 0.5f;
        const Landform land(half, isBeach);
        const engine::SceneObject& landmarks = *engine::SceneWorld::Get().ActiveScene().Root("LandmarkDatas");
        int found = 0;
        for (const auto* const body : landmarks.GetAllBelow<engine::BoxCollider>()) {
            const engine::Vector3 place = body->Host().Position();
            for (const float x : {-0.5f, 0.5f})
                for (const float z : {-0.5f, 0.5f}) {
                    // Half the size to each side of the place gives the four corners on the
                    // ground: a box 10 wide at 50 reaches from 45 to 55.
                    const engine::Vector2 corner(place.x + x * body->size.x - middle.x, place.z + z * body->size.z - middle.y);
                    EXPECT_GT(land.Outside(corner.x, corner.y), 5) << body->Host().Name();
                    // The ground under a corner may lie between -0.55 and 0.05.
                    EXPECT_NEAR(land.HeightAt(corner.x, corner.y), -0.25f, 0.3f) << body->Host().Name();
                }
            ++found;
        }
        // Without this the check would also pass if no landmark had been found.
        EXPECT_GT(found, 0);
    }
};

TEST_F(CountryTest, LiesAroundTheMainPark) {
    OpenPark(MakesPictures());
    ExpectLandmarksStandFree(false);
    Picture("Gate", {0, -330});
    Picture("LandmarksLeft", {-230, -400});
    Picture("LandmarksRight", {250, -400});
    Picture("Sea", {400, -100}, 24.6f, 60);
    Picture("Back", {0, 380});
    Picture("Farm", {-120, 370}, 20);
    Picture("Fields", {-240, 400}, 16);
    Picture("Town", {-400, -260}, 24.6f, -60);
    Picture("FieldsLeft", {-370, 80}, 24.6f, -60);
    for (const float yaw : {0.f, 90.f, 180.f, 270.f})
        PictureFromAbove("Horizon" + std::to_string(static_cast<int>(yaw)), {0, 45, -200}, yaw);
    Park::Instance()->GetLightSystem().SetDayNightCycleMode(true);
    Park::Instance()->GetLightSystem().SetDayState(DayNightState::Night);
    // Only the pictures need the long wait for the night.
    Pass(MakesPictures() ? 30 : 1);
    Picture("GateNight", {0, -390});

    GoToHub();
    OpenFromHub(GameStatusEnum::WaterPark);
    ExpectLandmarksStandFree(true);
    Picture("WaterGate", {0, -300});
    Picture("WaterLagoon", {80, 60});
    Picture("WaterSea", {400, -250}, 24.6f, 40);
    Picture("WaterBack", {-100, 380});
    if (MakesPictures()) PictureWaterPark();
}

TEST_F(CountryTest, GrowsWithThePark) {
    OpenPark(MakesPictures());
    GoToHub();
    BigParkConverter::Instance()->SetConversionState(ConversionStep::UpgradingParkData);
    OpenFromHub();
    // The landmarks are worth a check only if the park has really grown, so another size ends the
    // test here.
    ASSERT_EQ(World::Instance()->Size(), ParkConstants::LEVEL_SIZE_BIGGER);
    ExpectLandmarksStandFree(false);
    Picture("BigGate", {0, -520});
    Picture("BigStation", {330, -560});
    Picture("BigBack", {200, 860});
}

}  // namespace
}  // namespace Kelvane::Orvo
