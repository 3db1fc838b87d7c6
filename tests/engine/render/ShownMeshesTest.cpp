/*
 * Checks the list that ShownMeshes keeps of what mesh renderers show: one entry for a mesh,
 * however many renderers share it, with bounds for the places where it is shown. The tests change
 * meshes, parents, scales, layers and active states and expect Current() to agree at once; only
 * after Destroy do they run Frames() first.
 */
#include "engine/render/ShownMeshes.h"

#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "tests/EngineTest.h"

using namespace engine;

namespace {

class ShownMeshesTest : public EngineTest {
protected:
    // The bounds have their middle at size / 2, so the x in Places() tells the meshes apart: size
    // 2 gives 1, size 4 gives 2.
    static std::shared_ptr<Mesh> Triangle(float size) {
        return Make<Mesh>(std::vector<MeshVertex>{{{0, 0, 0}}, {{0, size, 0}}, {{size, 0, 0}}}, std::vector<uint32_t>{0, 1, 2});
    }
    static MeshRenderer& Add(const std::shared_ptr<Mesh>& mesh, SceneObject& object = SceneObject::Create("Object")) {
        auto& renderer = object.Add<MeshRenderer>();
        renderer.SetMesh(mesh);
        return renderer;
    }
    // The middles of all that is shown, from left to right.
    static std::vector<float> Places() {
        std::vector<float> places;
        for (const auto& kind : ShownMeshes::Current())
            for (const auto& bounds : kind->bounds) places.push_back(bounds.center.x);
        // Sorted so that the tests do not depend on the order in which meshes are kept.
        std::sort(places.begin(), places.end());
        return places;
    }
};

}  // namespace

TEST_F(ShownMeshesTest, FollowsEveryChange) {
    const auto mesh = Triangle(2);
    SceneObject &parent = SceneObject::Create("Parent"), &child = SceneObject::Create("Child", &parent);
    Add(mesh, child);
    MeshRenderer& second = Add(Triangle(4), child);  // both on one object
    MeshRenderer& third = Add(mesh);
    EXPECT_EQ(Places(), (std::vector<float>{1, 1, 2}));
    parent.SetPosition({10, 0, 0});
    // The two on the child move with the parent, to 1 + 10 and 2 + 10; the third has an object of
    // its own and stays at 1.
    EXPECT_EQ(Places(), (std::vector<float>{1, 11, 12}));
    mesh->Set(Triangle(6)->Vertices(), mesh->Indices());
    // Size 6 has its middle at 3. Both renderers of the changed mesh follow, to 3 and 10 + 3.
    EXPECT_EQ(Places(), (std::vector<float>{3, 12, 13}));
    second.SetEnabled(false);
    third.Host().SetLocalScale({-1, 1, 1});
    parent.SetPosition({20, 0, 0});
    EXPECT_EQ(Places(), (std::vector<float>{-3, 23}));
    second.SetEnabled(true);
    third.Host().SetActive(false);
    // The parent moved from 10 to 20 while the second was disabled, so it must come back at 20 +
    // 2, not at its old 12.
    EXPECT_EQ(Places(), (std::vector<float>{22, 23}));
    child.SetLayer(7);
    // Layers are kept as bits, so layer 7 becomes 1 << 7 = 128.
    for (const auto& kind : ShownMeshes::Current()) EXPECT_EQ(kind->bounds.at(0).layers, 1u << 7);
    parent.Destroy();
    Frames();
    EXPECT_TRUE(Places().empty());
}

TEST_F(ShownMeshesTest, KeepsNoMeshThatNobodyShows) {
    auto first = Triangle(1), second = Triangle(2);
    const std::weak_ptr<Mesh> goneFirst = first, goneSecond = second;
    MeshRenderer &one = Add(first), &other = Add(first);
    first.reset();
    ASSERT_EQ(Places().size(), 2u);
    one.SetMesh(second);
    // Moved in so that the test holds no share of its own; otherwise goneSecond could not expire
    // below.
    other.SetMesh(std::move(second));
    EXPECT_TRUE(goneFirst.expired());
    EXPECT_EQ(ShownMeshes::Current().size(), 1u);
    one.SetMesh(nullptr);
    EXPECT_EQ(Places().size(), 1u);
    other.Host().Destroy();
    Frames();
    EXPECT_TRUE(goneSecond.expired());
    EXPECT_TRUE(ShownMeshes::Current().empty());
}
