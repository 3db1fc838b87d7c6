/*
 * Checks ray hits and nearest-collider searches against boxes and spheres while their scene
 * objects are moved, turned, scaled, switched off and destroyed. Add puts a collider on a new
 * object, and the same query is asked again after a change, so a collider that kept its old place
 * or shape would fail. The expected numbers rest on a default box edge of 1 and a default sphere
 * radius of 0.5.
 */
#include "engine/physics/Collider.h"

#include <gtest/gtest.h>

#include "engine/core/Numbers.h"
#include "engine/scene/SceneWorld.h"

namespace engine {
namespace {

class ColliderTest : public testing::Test {
protected:
    template <class T>
    T& Add(const Vector3& position) {
        SceneObject& object = SceneObject::Create("hit");
        object.SetPosition(position);
        return object.Add<T>();
    }
    SceneWorld world;
    // The direction is 2 long, yet the expected distances are plain lengths: a sphere at 20 is met
    // at 19.5.
    const Ray ahead{{0, 0, 0}, {0, 0, 2}};
};

TEST_F(ColliderTest, TheNearestIsHitWhereItNowIs) {
    BoxCollider& box = Add<BoxCollider>({0, 0, 5000});
    SphereCollider& sphere = Add<SphereCollider>({0, 0, 20});
    auto hit = Collider::FirstHit(ahead);
    ASSERT_TRUE(hit);
    EXPECT_EQ(&hit->Object(), &sphere.Host());
    EXPECT_NEAR(hit->distance, 19.5f, 1e-4f);

    box.Host().SetPosition({0, 0, 10});
    hit = Collider::FirstHit(ahead);
    EXPECT_EQ(hit->collider, &box);
    EXPECT_TRUE(Same(hit->point, {0, 0, 9.5f}));
    EXPECT_FALSE(Collider::FirstHit(ahead, 9));
    EXPECT_TRUE(sphere.HitBy(ahead, 20));
    EXPECT_FALSE(sphere.HitBy(ahead, 19));

    box.Host().SetActive(false);
    EXPECT_EQ(Collider::FirstHit(ahead)->collider, &sphere);
    sphere.Host().Destroy();
    world.RemoveDoomed();
    EXPECT_FALSE(Collider::FirstHit(ahead));
}

TEST_F(ColliderTest, ShapesFollowTurnsAndScales) {
    BoxCollider& box = Add<BoxCollider>({3, 0, 10});
    // Spans x from -1 to 7 and so crosses the ray. Turned, it spans 2.5 to 3.5 and is missed;
    // scaling its own z by 10 then widens it to -2 to 8, with its front at 10 - 4 = 6.
    box.size = {8, 1, 1};
    EXPECT_TRUE(box.HitBy(ahead));
    box.Host().SetEulerAngles({0, 90, 0});  // its long side now lies along the ray, beside it
    EXPECT_FALSE(box.HitBy(ahead));
    box.Host().SetLocalScale({1, 1, 10});
    const auto hit = box.HitBy(ahead);
    ASSERT_TRUE(hit);
    EXPECT_NEAR(hit->distance, 6, 1e-4f);
    box.Host().SetLocalScale({0, 1, 1});
    EXPECT_FALSE(box.HitBy(ahead));

    SphereCollider& sphere = Add<SphereCollider>({0, 2, 10});
    EXPECT_FALSE(sphere.HitBy(ahead));
    // One large axis widens the whole ball: radius 2.5, 2 off the ray, gives 10 - sqrt(6.25 - 4) =
    // 8.5.
    sphere.Host().SetLocalScale({1, 5, 1});
    EXPECT_NEAR(sphere.HitBy(ahead)->distance, 8.5f, 1e-4f);
    EXPECT_FALSE(sphere.HitBy({{0, 2, 10}, {0, 0, 1}}));  // from inside
    EXPECT_FALSE(sphere.HitBy({{0, 0, 20}, {0, 0, 1}}));  // behind
}

TEST_F(ColliderTest, ABallMeetsTheNearestOfItsLayers) {
    BoxCollider& box = Add<BoxCollider>({10, 0, 0});
    box.size = {2, 2, 8};
    box.Host().SetEulerAngles({0, 90, 0});
    box.Host().SetLocalScale({1, 3, 1});  // now from 6 to 14, and 6 high
    SphereCollider& sphere = Add<SphereCollider>({0, 5, 0});
    sphere.Host().SetLayer(9);
    // From the origin the ball is 4.5 away and the box 6. Mask 1 leaves out layer 9. In the last
    // two cases the box's edge is sqrt(0.5 + 0) = 0.707 away, between the two radii.
    const struct {
        Vector3 center;
        float radius;
        uint32_t layers;
        Collider* nearest;
    } cases[] = {{{0, 0, 0}, 5.9f, ~0u, &sphere},        {{0, 0, 0}, 4.4f, ~0u, nullptr},    {{0, 0, 0}, 6.1f, 1, &box},
                 {{0, 0, 0}, 5.9f, 1, nullptr},          {{4, 2.9f, 0}, 9, ~0u, &box},       {{10, 0, 0}, 0, ~0u, &box},
                 {{10, 3.5f, 1.5f}, 0.7f, ~0u, nullptr}, {{10, 3.5f, 1.5f}, 0.8f, ~0u, &box}};
    for (const auto& c : cases)
        EXPECT_EQ(Collider::Nearest(c.center, c.radius, c.layers), c.nearest) << ToText(c.radius) << " at " << ToText(c.center.x);
}

}  // namespace
}  // namespace engine
