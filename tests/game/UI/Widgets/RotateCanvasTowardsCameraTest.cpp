/*
 * Checks two components that turn their object as frames pass: one takes over the directions of
 * the camera, the other turns steadily about an axis.
 */
#include "game/UI/Widgets/RotateCanvasTowardsCamera.h"

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/UI/Animations/RotateOverTime.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using RotateCanvasTowardsCameraTest = EngineTest;

TEST_F(RotateCanvasTowardsCameraTest, FacesTheSameWayAsTheCamera) {
    engine::SceneObject& label = engine::SceneObject::Create("Label");
    label.SetPosition({50, 0, 9});
    label.Add<RotateTextTowardsCamera>();
    // A frame passes before the test makes its camera, so the component has to take up one that
    // comes later.
    Frames();
    engine::SceneObject& camera = engine::SceneObject::Create("Camera");
    camera.Add<engine::Camera>();
    camera.SetEulerAngles({40, 70, 15});
    Frames();
    EXPECT_TRUE(engine::Same(label.Forward(), camera.Forward()));
    EXPECT_TRUE(engine::Same(label.Up(), camera.Up()));
}

TEST_F(RotateCanvasTowardsCameraTest, CardsTurnAllTheWayRound) {
    engine::SceneObject& card = engine::SceneObject::Create("Card");
    card.Add<RotateOverTime>().SetParameters({0, 1, 0}, 90);
    Frames();
    const float from = card.LocalEulerAngles().y;
    Pass(3);
    // 90 degrees a second for 3 seconds make 270. The 4 degrees leave room for the length of the
    // frames.
    EXPECT_NEAR(card.LocalEulerAngles().y, from + 270, 4);
}

}  // namespace
}  // namespace Kelvane::Orvo
