/*
 * Checks what the base class of views does for its screens: it passes clicks on to their actions
 * with one pause shared by all buttons, and reports the back button while the view is open and has
 * the focus. The test class makes the button methods callable and counts back presses. The fixture
 * gives two buttons the same counter.
 */
#include "game/ViewManager/BaseView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/ViewManager/GameDialog.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {

class TestBaseView final : public BaseView {
public:
    REFLECTED;
    using BaseView::InitButton;
    using BaseView::SetMultiActionCooldownDuration;
    using BaseView::TerminateButton;
    int backPresses = 0;

protected:
    void OnBackButtonPressedCallBack() override { ++backPresses; }
};
REFLECT(TestBaseView)
REFLECT_BASE(TestBaseView, BaseView)

namespace {

class BaseViewTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        view = &engine::SceneObject::Create("View", canvas.Get()).Add<TestBaseView>();
        // A reference to the pointer, so that the array itself is filled.
        for (engine::Button*& button : buttons) {
            button = &engine::SceneObject::Create("Button", &view->Host()).Add<engine::Button>();
            view->InitButton(button, {this, [this] { ++clicks; }});
        }
        Frames(1);
    }
    engine::Ref<TestBaseView> view;
    engine::Button* buttons[2]{};
    int clicks = 0;
};

TEST_F(BaseViewTest, AllButtonsShareOneGuardAgainstAQuickSecondClick) {
    buttons[0]->Click();
    buttons[1]->Click();
    Pass(0.05);
    buttons[1]->Click();
    // The first click counts. The one on the other button and the one 0.05 seconds later fall into
    // the pause, which is over after 0.15 seconds.
    EXPECT_EQ(clicks, 1);
    Pass(0.1);
    buttons[1]->Click();
    EXPECT_EQ(clicks, 2);

    view->InitButton(buttons[0], {this, [this] { clicks += 100; }});  // it has its action
    view->TerminateButton(buttons[1]);
    // Long enough for the pause to end, so it cannot be what silences a button below.
    Pass(1);
    buttons[1]->Click();
    buttons[0]->Click();
    // One more than before: the terminated button adds nothing, and the other keeps its first
    // action. The second one would have made 102.
    EXPECT_EQ(clicks, 3);

    view->SetMultiActionCooldownDuration(MultiActionCooldown::INFINITE_COOLDOWN_DURATION);
    Pass(1000);
    buttons[0]->Click();
    EXPECT_EQ(clicks, 3);
}

TEST_F(BaseViewTest, HearsTheBackButtonWhileItHasTheFocusAndNothingForbidsIt) {
    // Gives the number of calls for a single press, so the checks do not depend on earlier ones.
    const auto presses = [this] {
        const int before = view->backPresses;
        PressBack();
        return view->backPresses - before;
    };
    EXPECT_EQ(presses(), 0) << "it is not open yet";
    static_cast<IView&>(*view).TransitionIn();
    EXPECT_EQ(presses(), 1);
    view->ViewLostFocus();
    EXPECT_EQ(presses(), 0);
    view->ViewGainedFocus();
    // Gaining the focus twice must not make one press count twice.
    view->ViewGainedFocus();
    EXPECT_EQ(presses(), 1);
    // While this popup is open the view must not hear the button, and once it is removed it must
    // hear it again.
    Views().AddView(View::SkipTutoPopupView);
    EXPECT_EQ(presses(), 0);
    Views().RemoveView(View::SkipTutoPopupView);
    EXPECT_EQ(presses(), 1);
    Views().SetMainCanvasActive(false);
    EXPECT_EQ(presses(), 0);
    Views().SetMainCanvasActive(true);
    view->TransitionOut({});
    EXPECT_EQ(presses(), 0);
}

}  // namespace
}  // namespace Kelvane::Orvo
