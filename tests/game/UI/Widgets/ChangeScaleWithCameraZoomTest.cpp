/*
 * Checks that a marker's scale is its original scale times a factor that follows the camera's zoom
 * distance, and that the last scale stays when the camera is destroyed.
 */
#include "game/UI/Widgets/ChangeScaleWithCameraZoom.h"

#include "engine/scene/SceneObject.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using ChangeScaleWithCameraZoomTest = EngineTest;

TEST_F(ChangeScaleWithCameraZoomTest, GrowsWithTheDistance) {
    auto& camera = engine::SceneObject::Create("Camera", &engine::SceneObject::Create("Target")).Add<ParkCamera>();
    CameraUtils::SetParkCamera(&camera);  // as the open park does
    Frames();
    engine::SceneObject& marker = engine::SceneObject::Create("Marker");
    marker.SetLocalScale({1, 2, 3});
    marker.Add<ChangeScaleWithCameraZoom>();
    camera.currentZoomDistance = camera.zoomMinDistance;
    Frames(2);
    EXPECT_EQ(marker.LocalScale(), engine::Vector3(2, 4, 6));
    // Tripling the distance doubles the scale, which fits a factor of 1 + distance / minimum: 1 +
    // 1 = 2 before and 1 + 3 = 4 now.
    camera.currentZoomDistance *= 3;
    Frames();
    EXPECT_EQ(marker.LocalScale(), engine::Vector3(4, 8, 12));
    camera.Host().Destroy();
    Frames(2);
    EXPECT_EQ(marker.LocalScale(), engine::Vector3(4, 8, 12));
}

}  // namespace
}  // namespace Kelvane::Orvo
