// The widgets that pick one of a few things.
#include "engine/core/Numbers.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/UI/Widgets/CyclingButton.h"
#include "game/UI/Widgets/UISelectableButton.h"
#include "game/UI/Widgets/ValueSelector.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

class SelectorsTest : public EngineTest {
protected:
    // Builds the object and lets one frame pass, so that its components can start before a test
    // uses them. The template ends with this method, while the object stays in the scene, which is
    // why a reference can be returned.
    engine::SceneObject& Show(const std::string& text) {
        const auto screen = engine::Template::Read("Screen", text);
        engine::SceneObject& object = static_cast<const engine::Template&>(*screen).Instantiate();
        Frames(1);
        return object;
    }
    // What the listeners were told, in order.
    std::string heard;
};

TEST_F(SelectorsTest, CyclingButtonBeginsAnewAfterTheLastPicture) {
    engine::SceneObject& object =
        Show("CyclingButton free spritesToCycle=UI/Pictures/Coin,UI/Pictures/Heart,UI/Pictures/Ticket\n  button*\n");
    auto& cycling = *object.Get<CyclingButton>();
    auto& button = *object.Child("button")->Get<engine::Button>();
    // Indices count from zero: 2 is the last picture, so the next click has to go round to index
    // 0, the coin.
    cycling.Initialize(2);
    const auto& picture = object.Child("button")->Get<engine::Image>()->GetPicture();
    EXPECT_EQ(picture->Path(), "UI/Pictures/Ticket");
    const CyclingButton::IndexListener listener{this, [this](int32_t index) { heard += std::to_string(index); }};
    cycling.AddListener(listener);
    // The same listener is added a second time and must still be heard once a click: two clicks
    // give "01", not "0011".
    cycling.AddListener(listener);
    button.Click();
    EXPECT_EQ(object.Child("button")->Get<engine::Image>()->GetPicture()->Path(), "UI/Pictures/Coin");
    button.Click();
    EXPECT_EQ(heard, "01");
    // Without pictures there is nothing to step to, so the click must not reach the listener.
    cycling.SetSpritesToCycle({});
    button.Click();
    EXPECT_EQ(heard, "01");

    engine::SceneObject& withIcon =
        Show("CyclingButton free spritesToCycle=UI/Pictures/Coin,UI/Pictures/Heart\n  button* round icon=Coin\n");
    withIcon.Get<CyclingButton>()->Initialize(1);
    // This button has an icon below it, and the picture is expected there.
    EXPECT_EQ(withIcon.Child("button/Icon")->Get<engine::Image>()->GetPicture()->Path(), "UI/Pictures/Heart");
}

TEST_F(SelectorsTest, ValueSelectorStaysWithinItsEntries) {
    engine::SceneObject& object = Show(R"(ValueSelector free
  decreaseButton*
  increaseButton*
  valueText text=slow
  selectableEntries value=1 displayedValue=50
  selectableEntries value=2 displayedValue=100.5 active=false
)");
    auto& selector = *object.Get<ValueSelector>();
    selector.AddListener({this, [this](float value) { heard += engine::ToText(value) + " "; }});
    const auto press = [&](const char* name) { object.Child(name)->Get<engine::Button>()->Click(); };
    const auto text = [&] { return object.Child("valueText")->Get<engine::Label>()->GetText(); };
    press("decreaseButton");
    EXPECT_EQ(text(), "slow");
    press("increaseButton");
    press("increaseButton");
    EXPECT_EQ(text(), "100.5");
    // Children count from zero and three widgets come first, so 3 and 4 are the two entries. The
    // chosen one is active, the other is not.
    EXPECT_FALSE(object.Child(3)->IsActive());
    EXPECT_TRUE(object.Child(4)->IsActive());
    press("decreaseButton");
    // Four presses, but two messages: the first decrease and the second increase meet an end of
    // the list and are silent.
    EXPECT_EQ(heard, "2 1 ");
    EXPECT_EQ(selector.GetInitialValue(), 1);
}

TEST_F(SelectorsTest, SelectableButtonFadesBetweenItsLooks) {
    engine::SceneObject& object = Show(R"(Tabs free
  tab free + UI::SelectableButton selectedImage=on unselectedImage=off
    on + Image color=#FFFFFF00
    off + Image color=#FFFFFF
)");
    auto& tab = *object.Child("tab")->Get<UI::SelectableButton>();
    const auto alpha = [&](const char* name) { return object.Child("tab")->Child(name)->Get<engine::Image>()->GetColor().a; };
    tab.Select();
    EXPECT_TRUE(tab.IsSelected());
    // The alphas are compared exactly, so the fade has to be over within this time.
    Pass(0.3);
    EXPECT_EQ(alpha("on"), 1);
    EXPECT_EQ(alpha("off"), 0);
    tab.Unselect();
    Pass(0.3);
    EXPECT_EQ(alpha("on"), 0);
    EXPECT_EQ(alpha("off"), 1);
    // The data given here comes back to the listener with the click. It is read as a std::string
    // without a check for null, so it must be held as one although a literal is passed.
    tab.Init({this, [this](const engine::Data& data) { heard = *data.As<std::string>(); }}, "rides");
    tab.Click();
    EXPECT_EQ(heard, "rides");
}

}  // namespace
}  // namespace Kelvane::Orvo
