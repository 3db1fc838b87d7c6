/*
 * Checks the two independent states of a filter button: whether it can be chosen, shown by its
 * background and the button's interactability, and whether its filter is on, shown by the check
 * mark.
 */
#include "game/UI/Widgets/FilterButton.h"

#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using FilterButtonTest = EngineTest;

TEST_F(FilterButtonTest, ShowsWhetherItsFilterIsOnAndCanBeChosen) {
    const auto screen = engine::Template::Read("Bar", "FilterButton*\n  imgButtonBg\n  imgCheckmark\n  text\n");
    engine::SceneObject& object = static_cast<const engine::Template&>(*screen).Instantiate();
    auto& filter = *object.Get<FilterButton>();
    auto& button = *object.Get<engine::Button>();
    auto& ground = *object.Child("imgButtonBg")->Get<engine::Image>();
    auto& mark = *object.Child("imgCheckmark")->Get<engine::Image>();

    filter.EnableFilterButton();
    // The picture is kept for comparison, so the test does not depend on which one it is.
    const auto blue = ground.GetPicture();
    EXPECT_TRUE(button.Interactable());
    filter.DisableFilterButton();
    EXPECT_FALSE(button.Interactable());
    EXPECT_NE(ground.GetPicture(), blue);
    // Enabling again has to undo the change of background, not just the lock on the button.
    filter.EnableFilterButton();
    EXPECT_EQ(ground.GetPicture(), blue);

    filter.ToggleOff();
    EXPECT_FALSE(mark.Host().IsActive());
    filter.ToggleOn();
    EXPECT_TRUE(mark.Host().IsActive());
}

}  // namespace
}  // namespace Kelvane::Orvo
