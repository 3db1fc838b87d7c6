/*
 * Drives the park camera by touches, events and direct calls, and measures where it ends up. The
 * camera hangs below a target, its parent, which travels over the ground, while the camera's own
 * position tells its height and angle of view. Touches are played from a script, so a test runs
 * frames until the script is used up before it reads a position. With PICTURES set in the
 * environment, some tests save pictures as well.
 */
#include "game/Camera/ParkCamera.h"

#include <algorithm>
#include <cstdlib>
#include <functional>
#include <string>
#include <vector>

#include "engine/render/Camera.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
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
        // The park may still slide on after the finger has lifted, so the position is read only
        // after this pause.
        Pass(2);
    }
    // Two fingers close, which shows more.
    void PinchOut() {
        engine::Vector2 left{240, 360}, right{1040, 360};
        Host().Press(left, 0);
        Host().Press(right, 1);
        // Each finger travels 20 times 17, or 340: from 240 to 580 and from 1040 to 700. The gap
        // shrinks from 800 to 120, and the fingers never cross.
        for (int i = 0; i < 20; ++i, Frames()) {
            Host().Move(left += engine::Vector2(17, 0), 0);
            Host().Move(right -= engine::Vector2(17, 0), 1);
        }
        Host().Release(left, 0);
        Host().Release(right, 1);
        Frames(2);
    }
};

TEST_F(ParkCameraTest, FollowsTheFingers) {
    OpenPark(true);
    const engine::Vector3 start = Target();
    Drag({640, 500}, {640, 200});
    EXPECT_GT(Target().z, start.z + 30) << "the park should follow the finger";
    EXPECT_FLOAT_EQ(Target().x, start.x);
    SavePicture("ParkDragged");

    // The same drag is made twice: between the two events it must leave the camera where it is,
    // and after the second one it must move it again.
    EventSystem::Dispatch<ParkEditorEvent::MovingParkEntityStart>();
    const engine::Vector3 held = Target();
    Drag({640, 200}, {300, 600});
    EXPECT_EQ(Target(), held) << "the finger moves a building";
    EventSystem::Dispatch<ParkEditorEvent::MovingParkEntityEnded>();
    Drag({640, 200}, {300, 600});
    EXPECT_NE(Target(), held);
}

// A new player sees all of the park first.
TEST_F(ParkCameraTest, FliesDownToTheGateAtTheStart) {
    const bool makesPictures = std::getenv("PICTURES");
    StartGame(makesPictures);
    ASSERT_TRUE(PassUntil([] { return CameraUtils::GetParkCamera() != nullptr; }));
    Frames(1);
    if (makesPictures) SavePicture("FlightCovered");
    Frames(4);
    std::vector<float> heights;
    for (int second = 0; second < 20 && !Park::IsCurrentlyInPark(); ++second) {
        heights.push_back(Camera().Host().Position().y);
        if (makesPictures) SavePicture("FlightAtTheStart" + std::to_string(second));
        Pass(1);
    }
    // With too few samples the check of their order would mean little, as a list of one is sorted
    // in any case.
    ASSERT_GE(heights.size(), 4u);
    // With greater_equal even two equal heights in a row count as unsorted, so the camera has to
    // come lower with every second: 80, 70, 60 passes, 80, 70, 70 does not.
    EXPECT_TRUE(std::ranges::is_sorted(heights, std::greater_equal<>()));
    const engine::Vector3 end = Camera().Host().Position();
    EXPECT_GT(heights.front(), end.y + 50);
    Pass(2);
    EXPECT_NEAR(glm::distance(Camera().Host().Position(), end), 0, 1) << "it jumps when the player takes it over";
}

// The ground that a finger has touched stays below it, and turns with two of them.
TEST_F(ParkCameraTest, KeepsUpWithTheFingers) {
    OpenPark();
    const engine::Vector3 held = CameraUtils::ScreenToGround({400, 300});
    Host().Press({400, 300});
    // Fifteen steps of 20 and 8 bring the finger from (400, 300) to (700, 420), where the ground
    // point taken at the start must now be seen, give or take 40.
    for (int frame = 1; frame <= 15; ++frame)
        Host().Move({400.f + 20.f * static_cast<float>(frame), 300.f + 8.f * static_cast<float>(frame)});
    while (Host().HasScript()) Frames();
    engine::Vector3 seen;
    CameraUtils::Is2DObjectOnCamera(held, {}, seen);
    EXPECT_LT(glm::distance(engine::Vector2(seen), {700, 420}), 40) << "a fast finger has left it behind";
    Host().Release({700, 420});
    while (Host().HasScript()) Frames();
    Pass(2);

    const float begin = Target().x;
    const float yaw = Camera().Host().EulerAngles().y;
    Host().Press({500, 360});
    Host().Press({780, 360}, 1);
    // The second finger goes down by 160 while the first rests 280 beside it. The line between
    // them turns by the arctangent of 160 / 280, about 29.7 degrees, hence the 30 below.
    for (int step = 1; step <= 10; ++step) Host().Move({780, 360.f + 16.f * static_cast<float>(step)}, 1);
    Host().Release({500, 360});
    Host().Release({780, 520}, 1);
    while (Host().HasScript()) Frames();
    EXPECT_NEAR(std::abs(Camera().Host().EulerAngles().y - yaw), 30, 3) << "as far as the fingers";
    EXPECT_NEAR(Target().x, begin, 5);
}

// A finger moves, lifts, and the park slides on: by the same way at the same time, however many frames a second has.
TEST_F(ParkCameraTest, MovesAlikeAtThirtyAndAtSixtyFrames) {
    std::vector<engine::Vector3> places[2];
    for (const int rate : {30, 60}) {
        secondsAFrame = 1.0 / rate;
        // Ends the first round's game, so that the second opens its park afresh.
        if (rate == 60) End();
        OpenPark();
        // In whole numbers 30 / 60 is 0 and 60 / 60 is 1, which picks the list for the rate.
        auto& seen = places[rate / 60];
        // The number of steps grows with the rate, 6 or 12, so that the finger takes equally long
        // in both rounds.
        Host().Drag({940, 500}, {800, 260}, rate / 5);  // beside what the park's notices cover
        for (int tenth = 0; tenth < 10; ++tenth) {
            Frames(rate / 10);
            seen.push_back(Target());
        }
        Host().Press({500, 300});
        Host().Press({780, 300}, 1);
        for (int step = 1; step <= rate / 5; ++step)
            Host().Move({780.f + 300.f * static_cast<float>(step) / static_cast<float>(rate / 5), 300}, 1);
        Host().Release({500, 300});
        Host().Release({1080, 300}, 1);
        while (Host().HasScript()) Frames();
        Pass(1);
        // The zoom distance goes along as the x of an eleventh entry, so that the loop below
        // compares it too.
        seen.emplace_back(Camera().currentZoomDistance, 0, 0);
    }
    for (size_t i = 0; i < places[0].size(); ++i)  // at its fastest, half a frame makes 5 units
        EXPECT_LT(glm::distance(places[0][i], places[1][i]), 6) << i;
    EXPECT_GT(places[0][9].z, places[0][1].z + 20) << "the park should slide on behind the finger";
}

TEST_F(ParkCameraTest, StaysNearTheParkAndWithinItsZoom) {
    const bool makesPictures = std::getenv("PICTURES");
    OpenPark(makesPictures);
    // The second component is meant for z. Both are far outside, and the target stops at 400 and
    // -400.
    Camera().SetDestinationPosition({10000, -10000});
    Pass(5);
    EXPECT_EQ(Target(), engine::Vector3(400, 0, -400));
    // Too large a distance is not refused but held at the end of the range, where the ratio is 1.
    Camera().SetZoomDistance(100);
    EXPECT_FLOAT_EQ(Camera().currentZoomDistance, 24.609377f);
    EXPECT_FLOAT_EQ(Camera().ZoomRatio(), 1);

    // The target still stands in the far corner from the check above, so it goes back before the
    // view of the whole park is tested.
    Camera().SetDestinationPosition({0, 0});
    Pass(2);
    for (int i = 0; i < 12; ++i) PinchOut();
    Pass(2);
    const Bbox2_s park = World::Instance()->GetWorldBounds();
    for (const engine::Vector2& corner : {park.m_min, park.m_max}) {
        // The bounds are flat: their y is the z of the world.
        const engine::Vector3 seen = CameraUtils::MainCamera()->ToScreen({corner.x, 0, corner.y});
        EXPECT_TRUE(seen.x >= 0 && seen.x <= 1280 && seen.y >= 0 && seen.y <= 720) << "the whole park is to be seen";
    }
    if (makesPictures) SavePicture("WholePark");
}

// The coaster editor takes the camera to a node and gives it back: it still looks at the same ground, from above its target.
TEST_F(ParkCameraTest, FliesToANodeAndBackWithoutAJump) {
    OpenPark();
    int reached = 0;
    Camera().SaveCurrentZoom();
    Camera().SetCameraPositionToNode({20, 30, -200}, {this, [&] { ++reached; }});
    Pass(1);
    // The arrival must be told once, and not again in each frame that the camera stays at the
    // node.
    EXPECT_EQ(reached, 1);
    EXPECT_NEAR(glm::distance(Camera().Host().Position(), engine::Vector3(20, 30, -200)), 123.05f, 0.1f);
    // Taken while the camera is still at the node: the ground in the middle of the screen has to
    // be the target after the return.
    const engine::Vector3 looksAt = CameraUtils::ScreenToGround(engine::Vector2(CameraUtils::ScreenCenter()));
    Camera().ReturnCameraToNormalPosition();
    Frames(2);
    EXPECT_NEAR(glm::distance(Target(), looksAt), 0, 1);
    EXPECT_FLOAT_EQ(Target().y, 0);
}

}  // namespace
}  // namespace Kelvane::Orvo
