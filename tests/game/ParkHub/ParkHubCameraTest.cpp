/*
 * Drags the hub's map by script and reads the position of the camera's parent, which is what
 * moves. The camera starts locked, so the test first sends it to the scenario strip and then
 * unlocks it.
 */
#include "game/ParkHub/ParkHubCamera.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Maths/CameraUtils.h"
#include "tests/game/Park/ParkTest.h"

namespace Kelvane::Orvo {
namespace {

TEST_F(ParkTest, TheMapMovesSidewaysWithinItsLimits) {
    OpenPark();
    GoToHub();
    ParkHubCamera& camera = *CameraUtils::GetParkHubCamera();
    const engine::SceneObject& target = *camera.Host().Parent();
    const engine::Vector3 start = target.Position();
    const auto drag = [&](float pixels) {
        // The finger also moves 100 pixels vertically, which gives the later check of y its
        // meaning.
        Host().Drag({640, 60}, {640 - pixels, 160});
        while (Host().HasScript()) Frames();
        Pass(1);
        return target.Position();
    };
    const float strip = camera.CameraScenarioMapPosition().x;
    camera.SetCameraLimit(strip + 100);
    EXPECT_EQ(drag(300), start) << "it is locked until the map lets it go";
    camera.SetDestinationPosition({strip, 0, 0}, ParkHubCamera::CameraTweenTimeShort);
    Pass(1);
    camera.LockMovement(false);
    const engine::Vector3 moved = drag(200);
    EXPECT_GT(moved.x, strip + 5);
    EXPECT_EQ(moved.y, start.y);
    drag(600), drag(600);
    // The map stops 30 short of the limit: strip + 100 allows strip + 70.
    EXPECT_NEAR(drag(600).x, strip + 70, 0.1f);

    int arrived = 0;
    camera.LockMovement(true);
    camera.SetDestinationPosition(start, ParkHubCamera::CameraTweenTimeShort, {}, {this, [&] { ++arrived; }});
    Pass(1);
    EXPECT_EQ(arrived, 1);
    EXPECT_NEAR(target.Position().x, start.x, 0.01f);
}

}  // namespace
}  // namespace Kelvane::Orvo
