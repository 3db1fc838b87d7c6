/*
 * Copies one object tree whose component points into the tree, out of it and at itself. Pointers
 * into the tree must lead to the copied counterparts, pointers out of it must stay as they are,
 * and the original must not change. Fields missing from REFLECT are not carried over.
 */
#include <gtest/gtest.h>

#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/records/Reflect.h"
#include "engine/scene/SceneWorld.h"

namespace engine {
namespace {

// Not a component, so its reference is reached only through the reflected list that holds it.
struct Row {
    REFLECTED;
    Ref<SceneObject> object;
    int count = 0;
};
REFLECT(Row, object, count)

class Sign : public Component {
public:
    REFLECTED;
    std::string text;
    SceneObject* inside = nullptr;
    Ref<Sign> outside, self;
    std::vector<Row> rows;
    // Both are left out of REFLECT: the first shows what the copy itself saw, the second must
    // arrive empty.
    std::string seenWhenCreated, notDescribed;

protected:
    // Proves that a copy has its fields, with pointers already redirected, before it hears of its
    // creation.
    void OnCreated() override { seenWhenCreated = text + (inside ? inside->Name() : ""); }
};
REFLECT(Sign, text, inside, outside, self, rows)

TEST(SceneCopy, CopiesATreeThatPointsToItself) {
    SceneWorld world;
    Sign& elsewhere = SceneObject::Create("elsewhere").Add<Sign>();
    SceneObject& original = SceneObject::Create("sign");
    SceneObject& inner = SceneObject::Create("inner", &original);
    inner.SetLocalPosition({1, 2, 3});
    inner.SetTag("tagged");
    inner.SetActive(false);
    Sign& sign = original.Add<Sign>();
    sign.text = "open";
    sign.inside = &inner;
    sign.outside = &elsewhere;
    sign.self = &sign;
    sign.rows = {{&inner, 3}, {&elsewhere.Host(), 4}};
    sign.notDescribed = "x";
    sign.SetEnabled(false);

    SceneObject& copy = SceneObject::Copy(original, &inner);  // into itself, which must not go on for ever
    // The copy sits below inner and slept with it; this wakes it, so OnCreated runs now.
    inner.SetActive(true);
    EXPECT_EQ(copy.Name(), "sign(Clone)");
    ASSERT_EQ(copy.ChildCount(), 1u);
    SceneObject& copiedInner = *copy.Child(0u);
    EXPECT_TRUE(copiedInner.Name() == "inner" && copiedInner.Tag() == "tagged" && !copiedInner.IsActive());
    EXPECT_EQ(copiedInner.ChildCount(), 0u);
    // The copy lies at inner's (1, 2, 3), and its own inner adds (1, 2, 3) again.
    EXPECT_EQ(copiedInner.Position(), Vector3(2, 4, 6));
    const Sign& copied = *copy.Get<Sign>();
    EXPECT_EQ(copied.seenWhenCreated, "openinner");
    EXPECT_EQ(copied.inside, &copiedInner);
    EXPECT_TRUE(copied.outside == &elsewhere && copied.self == &copied);
    ASSERT_EQ(copied.rows.size(), 2u);
    EXPECT_TRUE(copied.rows[0].object == &copiedInner && copied.rows[0].count == 3 && copied.rows[1].object == &elsewhere.Host());
    EXPECT_TRUE(copied.notDescribed.empty() && !copied.IsEnabled());
    EXPECT_TRUE(sign.inside == &inner && sign.rows[0].object == &inner);
}

}  // namespace
}  // namespace engine
