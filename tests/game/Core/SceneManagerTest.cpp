/*
 * Destroys a child and checks that it leaves its parent and becomes inactive at once, but is gone
 * only a frame later.
 */
#include "game/Core/SceneManager.h"

#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

class SceneManagerTest : public EngineTest {};

TEST_F(SceneManagerTest, WhatIsDestroyedLeavesItsPlaceAtOnce) {
    SceneManager scenes;
    scenes.Initialize();
    engine::SceneObject& park = engine::SceneObject::Create("Park");
    // The reference turns false when the object is gone, which the last check relies on.
    const engine::Ref<engine::SceneObject> train = &engine::SceneObject::Create("Train", &park);
    scenes.Destroy(*train);
    EXPECT_EQ(park.ChildCount(), 0u);
    EXPECT_FALSE(train->IsActive());
    EXPECT_EQ(train->Parent()->Name(), "TrashCan");
    Frames(1);
    EXPECT_FALSE(train);
    scenes.Dispose();
}

}  // namespace
}  // namespace Kelvane::Orvo
