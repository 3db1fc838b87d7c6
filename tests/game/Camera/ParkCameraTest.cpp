#include "game/Camera/ParkCamera.h"

#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "tests/game/Park/ParkTest.h"

namespace Kelvane::Orvo {
namespace {

class ParkCameraTest : public ParkTest {
protected:
    static ParkCamera& Camera() { return *CameraUtils::GetParkCamera(); }
    static engine::Vector3 Target() { return Camera().Host().Parent()->Position(); }
    void Drag(engine::Vector2 from, engine::Vector2 to) {
        Host().Drag(from, to);
        while (Host().HasScript()) Frames();
        Pass(2);
    }
};

TEST_F(ParkCameraTest, FollowsTheFingers) {
    OpenPark(true);
    const engine::Vector3 start = Target();
    Drag({640, 500}, {640, 200});
    EXPECT_GT(Target().z, start.z + 30) << "the park should follow the finger";
    EXPECT_FLOAT_EQ(Target().x, start.x);
    SavePicture("ParkDragged");

    EventSystem::Dispatch<ParkEditorEvent::MovingParkEntityStart>();
    const engine::Vector3 held = Target();
    Drag({640, 200}, {300, 600});
    EXPECT_EQ(Target(), held) << "the finger moves a building";
    EventSystem::Dispatch<ParkEditorEvent::MovingParkEntityEnded>();
    Drag({640, 200}, {300, 600});
    EXPECT_NE(Target(), held);
}

// A finger moves, lifts, and the park slides on: by the same way at the same time, however many frames a second has.
TEST_F(ParkCameraTest, MovesAlikeAtThirtyAndAtSixtyFrames) {
    std::vector<engine::Vector3> places[2];
    for (const int rate : {30, 60}) {
        secondsAFrame = 1.0 / rate;
        if (rate == 60) End();
        OpenPark();
        auto& seen = places[rate / 60];
        Host().Drag({640, 500}, {500, 260}, rate / 5);
        for (int tenth = 0; tenth < 10; ++tenth) {
            Frames(rate / 10);
            seen.push_back(Target());
        }
        Host().Press({500, 300});
        Host().Press({780, 300}, 1);
        for (int step = 1; step <= rate / 5; ++step) Host().Move({780.f + 300.f * static_cast<float>(step) / static_cast<float>(rate / 5), 300}, 1);
        Host().Release({500, 300});
        Host().Release({1080, 300}, 1);
        while (Host().HasScript()) Frames();
        Pass(1);
        seen.emplace_back(Camera().currentZoomDistance, 0, 0);
    }
    for (size_t i = 0; i < places[0].size(); ++i)  // at its fastest, one frame makes 4 units
        EXPECT_LT(glm::distance(places[0][i], places[1][i]), 4) << i;
    EXPECT_GT(places[0][9].z, places[0][1].z + 20) << "the park should slide on behind the finger";
}

TEST_F(ParkCameraTest, StaysNearTheParkAndWithinItsZoom) {
    OpenPark();
    Camera().SetDestinationPosition({10000, -10000});
    Pass(5);
    EXPECT_EQ(Target(), engine::Vector3(400, 0, -400));
    Camera().SetZoomDistance(100);
    EXPECT_FLOAT_EQ(Camera().currentZoomDistance, 24.609377f);
    EXPECT_FLOAT_EQ(Camera().ZoomRatio(), 1);
}

// The coaster editor takes the camera to a node and gives it back: it still looks at the same ground, from above its target.
TEST_F(ParkCameraTest, FliesToANodeAndBackWithoutAJump) {
    OpenPark();
    int reached = 0;
    Camera().SaveCurrentZoom();
    Camera().SetCameraPositionToNode({20, 30, -200}, {this, [&] { ++reached; }});
    Pass(1);
    EXPECT_EQ(reached, 1);
    EXPECT_NEAR(glm::distance(Camera().Host().Position(), engine::Vector3(20, 30, -200)), 123.05f, 0.1f);
    const engine::Vector3 looksAt = CameraUtils::ScreenToGround(engine::Vector2(CameraUtils::ScreenCenter()));
    Camera().ReturnCameraToNormalPosition();
    Frames(2);
    EXPECT_NEAR(glm::distance(Target(), looksAt), 0, 1);
    EXPECT_FLOAT_EQ(Target().y, 0);
}

}  // namespace
}  // namespace Kelvane::Orvo
