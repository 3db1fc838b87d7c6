/*
 * Checks placement in the scene tree, the order of siblings and the searches through a family.
 * Each test starts with a parent and one child in a fresh world. The placement tests move one
 * object and read the other's world or local values, so the expected numbers follow from the steps
 * before them.
 */
#include "engine/scene/SceneObject.h"

#include <gtest/gtest.h>

#include "engine/core/Log.h"
#include "engine/scene/SceneWorld.h"

namespace engine {
namespace {

// Turns go through floating point, so results are compared by distance and not exactly.
void ExpectNear(const Vector3& a, const Vector3& b) {
    EXPECT_LT(glm::length(a - b), 1e-4f) << a.x << " " << a.y << " " << a.z << " is not " << b.x << " " << b.y << " " << b.z;
}

class SceneObjectTest : public testing::Test {
protected:
    // Declared before the two objects because members are initialised in this order and Create
    // needs a world.
    SceneWorld world;
    SceneObject& parent = SceneObject::Create("parent");
    SceneObject& child = SceneObject::Create("child", &parent);
};

TEST_F(SceneObjectTest, ChildrenFollowLeftHandedTurns) {
    parent.SetPosition({10, 0, 0});
    child.SetLocalPosition({0, 0, 2});
    ExpectNear(child.Position(), {10, 0, 2});
    parent.SetEulerAngles({0, 90, 0});  // takes +z to +x
    // The local offset of 2 along z now points along x: 10 + 2 = 12.
    ExpectNear(child.Position(), {12, 0, 0});
    ExpectNear(child.Forward(), RIGHT);
    parent.SetLocalScale({1, 1, 3});
    // The scale of 3 stretches the offset before the turn: 10 + 2 * 3 = 16.
    ExpectNear(child.Position(), {16, 0, 0});
    // The way back: the offset (6, 1, 0) turns to (0, 1, 6), and z is divided by 3. A direction,
    // below, ignores the scale.
    ExpectNear(parent.PointToLocal({16, 1, 0}), {0, 1, 2});
    ExpectNear(parent.DirectionToLocal(RIGHT), FORWARD);
    child.SetPosition({10, 5, 0});
    ExpectNear(child.LocalPosition(), {0, 5, 0});
    child.LookAt({10, 5, -7});
    ExpectNear(child.Forward(), -FORWARD);
    // Seen from the pivot the child is at (0, 0, -1); the quarter turn takes that to (-1, 0, 0),
    // so x becomes 9, and the view turns along.
    child.RotateAround({10, 5, 1}, UP, 90);
    ExpectNear(child.Position(), {9, 5, 1});
    ExpectNear(child.Forward(), -RIGHT);
}

TEST_F(SceneObjectTest, ANewParentKeepsTheWorldPlaceOrTheLocalOne) {
    parent.SetPosition({1, 2, 3});
    parent.SetEulerAngles({0, 90, 0});
    parent.SetLocalScale({2, 2, 2});
    SceneObject& moved = SceneObject::Create("moved");
    moved.SetPosition({5, 5, 5});
    moved.SetEulerAngles({0, 30, 0});
    moved.SetLocalScale({1, 3, 1});
    // Keeps the world place by default, so the parent's scale of 2 is made up for by halving the
    // local scale.
    moved.SetParent(&parent);
    ExpectNear(moved.Position(), {5, 5, 5});
    ExpectNear(moved.EulerAngles(), {0, 30, 0});
    ExpectNear(moved.WorldScale(), {1, 3, 1});
    ExpectNear(moved.LocalScale(), {0.5f, 1.5f, 0.5f});
    moved.SetParent(nullptr, Keep::Local);
    ExpectNear(moved.LocalScale(), {0.5f, 1.5f, 0.5f});
    ExpectNear(moved.Position(), moved.LocalPosition());

    // Under a parent that is about to pop in, everything stays a number.
    parent.SetLocalScale({0, 0, 0});
    // Keeping the world scale would mean dividing by the parent's zero. One infinite or undefined
    // number would also spoil the lengths checked below.
    moved.SetParent(&parent);
    moved.SetPosition({1, 1, 1});
    parent.SetLocalScale({1, 1, 1});
    EXPECT_TRUE(std::isfinite(glm::length(moved.Position())) && std::isfinite(glm::length(moved.LocalScale())));
}

TEST_F(SceneObjectTest, PlacementVersionsTellWhoMoved) {
    SceneObject& other = SceneObject::Create("other", &parent);
    uint32_t ofChild = child.PlacementVersion();
    const uint32_t ofOther = other.PlacementVersion();
    child.SetLocalPosition({1, 0, 0});
    // Compares with the remembered version and stores the new one in the same step, ready for the
    // next move.
    EXPECT_NE(child.PlacementVersion(), std::exchange(ofChild, child.PlacementVersion()));
    EXPECT_EQ(other.PlacementVersion(), ofOther);
    parent.SetLocalPosition({1, 0, 0});
    EXPECT_NE(child.PlacementVersion(), std::exchange(ofChild, child.PlacementVersion()));
    EXPECT_NE(other.PlacementVersion(), ofOther);
    // Asking does not change the version, only moving does.
    EXPECT_EQ(child.PlacementVersion(), ofChild);
}

TEST_F(SceneObjectTest, FamilyIsOrderedAndSearchedInOrder) {
    SceneObject& first = SceneObject::Create("first", &parent);
    SceneObject& second = SceneObject::Create("child", &parent);
    SceneObject& below = SceneObject::Create("below", &second);
    first.SetAsFirstSibling();
    EXPECT_EQ(parent.Children(), (std::vector{&first, &child, &second}));
    first.SetSiblingIndex(1);
    EXPECT_EQ(first.SiblingIndex(), 1u);
    first.SetAsLastSibling();
    EXPECT_EQ(parent.Children(), (std::vector{&child, &second, &first}));
    EXPECT_EQ(parent.Child("child"), &child);
    // Two children are called "child". The first has nothing below it, so the search must go on to
    // the second.
    EXPECT_EQ(parent.Child("child/below"), &below);
    EXPECT_EQ(parent.Child("child/missing"), nullptr);

    struct Mark : Component {};
    Mark& deep = below.Add<Mark>();
    Mark& late = first.Add<Mark>();
    // The search goes down before it goes on: deep, below the second child, comes before late on
    // the last one.
    EXPECT_EQ(parent.GetBelow<Mark>(), &deep);
    EXPECT_EQ(below.GetAbove<Mark>(), &deep);
    second.SetActive(false);
    EXPECT_EQ(parent.GetBelow<Mark>(), &late);
    EXPECT_EQ(parent.GetAllBelow<Mark>(Inactive::Include), (std::vector{&deep, &late}));
    EXPECT_EQ(below.GetAbove<Mark>(), nullptr);

    std::string log;
    SetLogSink([&](LogLevel, std::string_view line) { log += line; });
    // Refused, since below is a descendant of parent and the tree would become a ring.
    parent.SetParent(&below);
    // The sink refers to the local log, so it has to go before that does.
    SetLogSink({});
    EXPECT_EQ(parent.Parent(), nullptr);
    EXPECT_NE(log, "");
}

}  // namespace
}  // namespace engine
