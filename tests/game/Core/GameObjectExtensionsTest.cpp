/*
 * Hangs cubes of side 1 below a root and compares the box from GetHierarchyBounds with corners
 * worked out by hand. Cubes are then switched off in different ways to see that the box follows
 * what is shown.
 */
#include "game/Core/GameObjectExtensions.h"

#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::Vector3;

class GameObjectExtensionsTest : public EngineTest {
protected:
    // A cube of side 1 around this place.
    engine::MeshRenderer& AddCube(const Vector3& place) {
        engine::SceneObject& object = engine::SceneObject::Create("Cube", root.Get());
        // This is a place in the world, although the cube has a parent: the root's offset does not
        // appear in the expected corners.
        object.SetPosition(place);
        auto& cube = object.Add<engine::MeshRenderer>();
        cube.SetMesh(engine::Assets::Load<engine::Mesh>("Meshes/Box"));
        return cube;
    }
    void ExpectBounds(const Vector3& min, const Vector3& max) {
        const engine::Box box = GameObjectExtensions::GetHierarchyBounds(*root);
        EXPECT_EQ(box.min, min);
        EXPECT_EQ(box.max, max);
    }
    engine::Ref<engine::SceneObject> root;
};

TEST_F(GameObjectExtensionsTest, BoundsHoldAllThatIsShown) {
    root = &engine::SceneObject::Create("Root");
    root->SetPosition({1, 2, 3});
    // With nothing to show, the box shrinks to the root's own position.
    ExpectBounds({1, 2, 3}, {1, 2, 3});
    engine::MeshRenderer& first = AddCube({10, 0, 0});
    AddCube({0, 5, 0});
    AddCube({0, 0, 90}).SetEnabled(false);
    AddCube({0, 0, -90}).Host().SetActive(false);
    // The cubes at z 90 and -90 are off and do not count. Nor does the root at z 3, as the box
    // ends at 0.5.
    ExpectBounds({-0.5f, -0.5f, -0.5f}, {10.5f, 5.5f, 0.5f});
    first.Host().SetActive(false);
    ExpectBounds({-0.5f, 4.5f, -0.5f}, {0.5f, 5.5f, 0.5f});
}

}  // namespace
}  // namespace Kelvane::Orvo
