/*
 * Checks that a new pivot set through the extension leaves the world corners of a rectangle where
 * they were. The child is stretched and has an offset, so its size and place depend on the parent
 * as well.
 */
#include "game/UI/Widgets/RectTransformExtensions.h"

#include "engine/scene/SceneObject.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using RectTransformExtensionsTest = EngineTest;

TEST_F(RectTransformExtensionsTest, ANewPivotMovesNothing) {
    auto& parent = engine::SceneObject::Create("Parent").Add<engine::RectTransform>();
    parent.SetSize({400, 300});
    auto& rect = engine::SceneObject::Create("Child", &parent.Host()).Add<engine::RectTransform>();
    rect.SetAnchors({0, 0}, {1, 0.5f});  // stretched, too
    rect.SetAnchoredPosition({30, 20});
    const engine::Rect before = rect.WorldRect();
    RectTransformExtensions::SetPivot(rect, {0, 1});
    const engine::Rect after = rect.WorldRect();
    EXPECT_TRUE(engine::Same(after.Min(), before.Min()));
    EXPECT_TRUE(engine::Same(after.Max(), before.Max()));
    // Without this, a call that did nothing would pass.
    EXPECT_EQ(rect.Pivot(), engine::Vector2(0, 1));
}

}  // namespace
}  // namespace Kelvane::Orvo
