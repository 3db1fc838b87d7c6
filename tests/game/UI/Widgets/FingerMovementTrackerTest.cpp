/*
 * Checks that dragging turns an object within limits and that it swings back to looking ahead once
 * the finger is lifted. The input monitor and the simulated press come first, because the return
 * depends on whether a finger is down.
 */
#include "game/UI/Widgets/FingerMovementTracker.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Device/InputSystem.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using FingerMovementTrackerTest = EngineTest;

TEST_F(FingerMovementTrackerTest, LooksAroundWithinItsLimitsAndComesBack) {
    engine::SceneObject& object = engine::SceneObject::Create("Camera");
    auto& tracker = object.Add<FingerMovementTracker>();
    tracker.Initialize(100, 3, 25, 20, 150, 90, false, false);
    InputSystem::InitializeInputMonitor();
    Host().Press({300, 300});
    Frames(2);

    tracker.OnDragAxisHandler(-3, 3);  // 10 degrees each
    EXPECT_TRUE(engine::Same(object.LocalEulerAngles(), {10, 10, 0}));
    // Both drags go far beyond the limits, so pitch stops at 20 and yaw at 90.
    tracker.OnDragAxisHandler(-100, 100);
    EXPECT_TRUE(engine::Same(object.LocalEulerAngles(), {20, 90, 0}));
    tracker.OnDragAxisHandler(0, -100);
    // Angles are read from 0 to 360, so a pitch of -25 appears as 335.
    EXPECT_NEAR(object.LocalEulerAngles().x, 360 - 25, 0.01f);
    Frames();
    EXPECT_NEAR(object.LocalEulerAngles().x, 360 - 25, 0.01f);  // the finger still rests there

    Host().Release({300, 300});
    Frames(2);
    const float angle = engine::AngleBetween(object.Forward(), engine::FORWARD);
    Frames();
    // Each frame takes away about a tenth of the angle that is left.
    EXPECT_NEAR(engine::AngleBetween(object.Forward(), engine::FORWARD), angle * 0.9f, 1);
    Pass(4);
    EXPECT_LT(engine::AngleBetween(object.Forward(), engine::FORWARD), 0.1f);
    tracker.OnDragAxisHandler(0, 3);
    EXPECT_NEAR(object.LocalEulerAngles().x, 10, 0.1f);  // the look angles came back as well
}

}  // namespace
}  // namespace Kelvane::Orvo
