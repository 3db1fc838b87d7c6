/*
 * Checks the conversions between screen points and the world: the ground under a pixel, the
 * collider that is hit, and whether a place is in view. They work on the camera set by
 * CameraUtils::SetMainCamera, so tests call them once without a camera and then go through
 * AddCamera(). Expected places are worked out from simple camera angles.
 */
#include "game/Core/Maths/CameraUtils.h"

#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/Park/ParkManager.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::Vector3;
// The middle of a screen of 1280 by 720, where the ray runs straight along the camera's view and
// is easy to work out by hand.
constexpr engine::Vector2 CENTER{640, 360};

class CameraUtilsTest : public EngineTest {
protected:
    // A park's camera at this place, with this pitch.
    engine::SceneObject& AddCamera(const Vector3& position, float pitch) {
        auto& object = engine::SceneObject::Build("Camera", nullptr, [&](engine::SceneObject& o) {
            o.SetPosition(position);
            o.SetEulerAngles({pitch, 0, 0});
            o.Add<engine::Camera>();
        });
        CameraUtils::SetMainCamera(object.Get<engine::Camera>());
        Frames();
        return object;
    }
    static bool IsSeen(const Vector3& place, const CameraUtils::Offsets& offsets = {}) {
        Vector3 onScreen;
        return CameraUtils::Is2DObjectOnCamera(place, offsets, onScreen);
    }
};

TEST_F(CameraUtilsTest, FindsTheGroundUnderAScreenPoint) {
    EXPECT_EQ(CameraUtils::ScreenToGround(CENTER), Vector3(0));  // no camera yet
    engine::SceneObject& camera = AddCamera({5, 100, -20}, 45);
    // At 45 degrees the ray goes forward as far as it falls: 100 down from z -20 reaches z 80. For
    // a ground at height 40 it falls 60 and reaches z 40.
    EXPECT_LT(glm::distance(CameraUtils::ScreenToGround(CENTER), Vector3(5, 0, 80)), 0.01f);
    EXPECT_LT(glm::distance(CameraUtils::ScreenToGround(CENTER, 40), Vector3(5, 0, 40)), 0.01f);
    EXPECT_LT(glm::distance(CameraUtils::ScreenToScreen(CENTER, 0), Vector3(5, 0, 0)), 0.01f);
    EXPECT_GT(CameraUtils::ScreenToScreen({900, 360}, 0).x, 5);

    camera.SetEulerAngles({0, 0, 0});  // along the horizon
    // A level ray never meets the ground, so the answer is the camera's own position put down to
    // height 0.
    EXPECT_EQ(CameraUtils::ScreenToGround(CENTER), Vector3(5, 0, -20));
}

TEST_F(CameraUtilsTest, HitsWhatIsTouched) {
    const auto addBox = [](const char* name, float z) {
        auto& object = engine::SceneObject::Create(name);
        object.SetPosition({0, 10, z});
        return &object.Add<engine::BoxCollider>();
    };
    // The boxes stand in line before the camera, so near covers far. RaycastFromInput answers with
    // the nearest, while ScreenToCollider asks about one given box, even behind another.
    engine::Collider *near = addBox("Near", 20), *far = addBox("Far", 50), *tooFar = addBox("Too far", 100'000);
    EXPECT_EQ(CameraUtils::RaycastFromInput(CENTER), nullptr);
    EXPECT_FALSE(CameraUtils::ScreenToCollider(CENTER, near));
    AddCamera({0, 10, 0}, 0);
    EXPECT_EQ(CameraUtils::RaycastFromInput(CENTER), near);

    // ScreenToCollider needs a current park and that park's world. Each one that is missing is
    // logged and answered with false, though the ray itself would hit.
    ExpectError("ScreenToCollider: current ParkManager is null");
    EXPECT_FALSE(CameraUtils::ScreenToCollider(CENTER, far));
    const auto park = ParkManager::Create();
    ExpectError("ScreenToCollider: current ParkManager's world is null");
    EXPECT_FALSE(CameraUtils::ScreenToCollider(CENTER, far));
    park->worldObject = engine::Make<World>(Point{10, 10});
    EXPECT_TRUE(CameraUtils::ScreenToCollider(CENTER, far));
    // The ray through the corner passes beside the box, and the last box lies on the right line
    // but beyond the reach of the test.
    EXPECT_FALSE(CameraUtils::ScreenToCollider({0, 0}, far));
    EXPECT_FALSE(CameraUtils::ScreenToCollider(CENTER, tooFar));
}

TEST_F(CameraUtilsTest, SeesThingsUpToTheAllowanceBesideTheScreen) {
    EXPECT_FALSE(IsSeen({0, 0, 10}));
    AddCamera({0, 0, 0}, 0);
    // Works for pixels outside the screen too, so the checks below can name places by where they
    // would appear.
    const auto at = [](float x, float y) {  // the place in the world that appears at these pixels
        const engine::Ray ray = CameraUtils::MainCamera()->RayThrough({x, y});
        return ray.origin + ray.direction * 10.f;
    };
    Vector3 onScreen;
    EXPECT_TRUE(CameraUtils::Is2DObjectOnCamera(at(100, 200), {}, onScreen));
    EXPECT_LT(glm::distance(engine::Vector2(onScreen), engine::Vector2(100, 200)), 0.01f);
    EXPECT_GT(onScreen.z, 0);
    EXPECT_FALSE(IsSeen(at(-40, 200)));
    // An allowance widens its own side only: -40 lies within 50 of the left edge, while 1320 is 40
    // past the right one and needs .right.
    EXPECT_TRUE(IsSeen(at(-40, 200), {.left = 50}));
    EXPECT_FALSE(IsSeen(at(1320, 200), {.left = 50}));
    EXPECT_TRUE(IsSeen(at(1320, 200), {.right = 50}));
    // Screen y counts upward: 760 is 40 past the top edge at 720, so .bottom does not help.
    EXPECT_FALSE(IsSeen(at(300, 760), {.bottom = 50}));
    EXPECT_TRUE(IsSeen(at(300, 760), {.top = 50}));
    EXPECT_TRUE(IsSeen(at(300, -40), {.bottom = 50}));
}

}  // namespace
}  // namespace Kelvane::Orvo
