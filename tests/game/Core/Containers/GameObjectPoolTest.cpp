/*
 * Checks a pool that clones a scene object, keeps free clones inactive and grows when none is
 * left.
 */
#include "game/Core/Containers/GameObjectPool.h"

#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using GameObjectPoolTest = EngineTest;

TEST_F(GameObjectPoolTest, HandsOutWhatIsFreeBeforeItMakesMore) {
    auto& parent = engine::SceneObject::Create("Parent");
    GameObjectPool pool(engine::SceneObject::Create("Item"), &parent, 3);
    ASSERT_EQ(parent.ChildCount(), 3u);
    const auto made = parent.Children();
    for (auto* instance : made) EXPECT_FALSE(instance->IsActive());
    // The clones come out in the order in which they were made.
    for (auto* instance : made) EXPECT_EQ(&pool.Acquire(), instance);
    engine::SceneObject& fourth = pool.Acquire();
    EXPECT_EQ(parent.ChildCount(), 4u);

    // Switched on by hand, so that the check below shows that Recycle switches it off.
    made[0]->SetActive(true);
    pool.Recycle(*made[0]);
    EXPECT_FALSE(made[0]->IsActive());
    EXPECT_EQ(&pool.Acquire(), made[0]);

    fourth.SetActive(true);
    pool.Reset();
    EXPECT_FALSE(fourth.IsActive());
    EXPECT_EQ(&pool.Acquire(), &fourth);  // it took the first one's place in the list
}

TEST_F(GameObjectPoolTest, WrongReturnsLeaveThoseInUseAlone) {
    auto& other = engine::SceneObject::Create("Other");
    GameObjectPool pool(other, nullptr, 0);
    engine::SceneObject &a = pool.Acquire(), &b = pool.Acquire();
    // The template itself was never handed out by the pool, so it is refused.
    EXPECT_THROW(pool.Recycle(other), std::out_of_range);
    pool.Recycle(a);
    ExpectError("twice");
    // The second return is reported and changes nothing. If it counted, b could be handed out
    // again while still in use; instead a new object follows a.
    pool.Recycle(a);
    EXPECT_EQ(&pool.Acquire(), &a);
    EXPECT_NE(&pool.Acquire(), &b);
}

}  // namespace
}  // namespace Kelvane::Orvo
