/*
 * Checks the way from screen pixels to rays and back, and which camera counts as the main one. Add
 * places a camera, turns it to a point and gives its object an uneven scale that must not change
 * the results.
 */
#include "engine/render/Camera.h"

#include "engine/scene/SceneObject.h"
#include "tests/EngineTest.h"

using namespace engine;

namespace {

class CameraTest : public EngineTest {
protected:
    Camera& Add(const Vector3& from, const Vector3& to) {
        SceneObject& object = SceneObject::Create("Camera");
        object.SetLocalScale({2, 3, 1});  // must not count
        object.SetPosition(from);
        object.LookAt(to);
        return object.Add<Camera>();
    }
};

}  // namespace

// The test host's screen has 1280 x 720 pixels.
TEST_F(CameraTest, PointsAreSeenWhereTheirRayGoes) {
    const Camera& camera = Add({3, 8, -5}, {6, 1, 4});
    for (const Vector2& pixel : {Vector2(640, 360), Vector2(10, 700), Vector2(1279, 1)}) {
        const Ray ray = camera.RayThrough(pixel);
        const Vector3 seen = camera.ToScreen(ray.At(30));
        EXPECT_NEAR(seen.x, pixel.x, 0.05f);
        EXPECT_NEAR(seen.y, pixel.y, 0.05f);
    }
    // The z is the depth in front of the camera. The point looked at lies on its axis, so depth
    // and distance agree here: sqrt(139).
    EXPECT_NEAR(camera.ToScreen({6, 1, 4}).z, std::sqrt(9.f + 49 + 81), 1e-3f);
}

TEST_F(CameraTest, ShowsSpaceAsItIs) {
    Camera& camera = Add({0, 0, 0}, {0, 0, 1});
    // At depth 10 half the screen's height covers 10 units, so one unit is 36 pixels.
    camera.fieldOfView = 90;
    const Vector3 right = camera.ToScreen({1, 0, 10}), above = camera.ToScreen({0, 10, 10}), behind = camera.ToScreen({1, 0, -10});
    EXPECT_NEAR(right.x, 640 + 36, 0.01f);
    EXPECT_NEAR(above.y, 720, 0.01f);
    EXPECT_NEAR(behind.z, -10, 0.01f);
    // A point behind the camera has a negative depth but must stay on its own side, not appear
    // mirrored.
    EXPECT_GT(behind.x, 640);
}

TEST_F(CameraTest, TheMainCameraIsTheFirstThatIsOn) {
    EXPECT_FALSE(Camera::Main());
    Camera &first = Add({0, 0, 0}, {0, 0, 1}), &second = Add({0, 0, 0}, {0, 0, 1});
    EXPECT_EQ(Camera::Main(), &first);
    first.SetEnabled(false);
    EXPECT_EQ(Camera::Main(), &second);
    second.Host().SetActive(false);
    EXPECT_FALSE(Camera::Main());
}
