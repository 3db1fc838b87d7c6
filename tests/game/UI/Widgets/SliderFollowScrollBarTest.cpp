/*
 * Checks that a slider standing in for a scrollbar shows when the content is higher than the
 * viewport, hides when it is lower, and follows the value of the bar. Initialize is called again
 * after the height has changed, before the slider is looked at.
 */
#include "game/UI/Widgets/SliderFollowScrollBar.h"

#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using SliderFollowScrollBarTest = EngineTest;

TEST_F(SliderFollowScrollBarTest, ShowsOnlyWhereThereIsSomethingToScroll) {
    const auto screen = engine::Template::Read("List", "SliderFollowScrollBar + ScrollView\n  scrollbar\n  slider\n");
    engine::SceneObject& list = static_cast<const engine::Template&>(*screen).Instantiate();
    auto& follower = *list.Get<SliderFollowScrollBar>();
    auto& view = *list.Get<engine::ScrollView>();
    // Bar and slider may be switched off at this point, so the search includes inactive objects.
    auto& bar = *list.GetBelow<engine::Scrollbar>(engine::Inactive::Include);
    auto& slider = *list.GetBelow<engine::Slider>(engine::Inactive::Include);
    // The template names no content, so the view has to bring its own.
    ASSERT_TRUE(view.Content());
    view.Content()->SetHeight(view.Viewport()->Height() / 2);
    follower.Initialize();
    EXPECT_FALSE(slider.Host().IsActive());
    view.Content()->SetHeight(view.Viewport()->Height() * 2);
    follower.Initialize();
    EXPECT_TRUE(slider.Host().IsActive());
    bar.SetValue(0.25f);
    EXPECT_FLOAT_EQ(slider.Value(), 0.25f);
}

}  // namespace
}  // namespace Kelvane::Orvo
