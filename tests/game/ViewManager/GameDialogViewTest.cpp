/*
 * Checks a dialog from its model to its end. The fixture makes a GameDialog with callbacks that
 * write into heard, opens it as a view, and finds elements by their names in the template. The
 * tests then compare what is shown with what the model asks for, try the ways out, and read from
 * heard which callback ran, how often, and whether the view was still active at that moment. The
 * last test concerns how models are made, directly or from JSON.
 */
#include "game/ViewManager/GameDialogView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameDialogUtils.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

class GameDialogViewTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        MakeDialog();
    }
    // Called again before each new way out, so that nothing set on the last model, such as a
    // disabled close button, carries over.
    void MakeDialog() {
        dialog = engine::Make<GameDialog>("Sell the old carousel?");
        dialog->title = "Are you sure?";
        dialog->acceptButtonString = "Sell";
        dialog->acceptButtonCallback = {this, [this](const engine::Data&, GameDialogView*) { Hear("accepted"); }};
        dialog->closeButtonCallback = {this, [this](const engine::Data&) { Hear("closed"); }};
    }
    // Asks about GameDialogView whatever id the dialog was opened under. Each call appends, so a
    // callback that runs twice shows up as two entries.
    void Hear(const std::string& what) { heard += what + (Views().IsActiveView(View::GameDialogView) ? " open " : " gone "); }
    // The id has to belong to a view that is a GameDialogView, since the result of the cast is
    // dereferenced. Two frames run before the test touches it.
    GameDialogView& Open(int32_t id = View::GameDialogView) {
        auto* view = dynamic_cast<GameDialogView*>(Views().AddView(id, dialog));
        Frames(2);
        return *view;
    }
    // An element by its name, as the template has it.
    template <class T = engine::Component>
    static T* Find(GameDialogView& view, std::string_view name) {
        // Inactive elements are included because IsShown has to find a hidden element before it
        // can say that it is hidden.
        for (T* part : view.Host().GetAllBelow<T>(engine::Inactive::Include))
            if (part->Host().Name() == name) return part;
        return nullptr;
    }
    // The name must exist in the template: Find returns null for an unknown one, and that is
    // dereferenced here.
    static bool IsShown(GameDialogView& view, std::string_view name) { return Find<>(view, name)->Host().IsActiveInScene(); }

    std::shared_ptr<GameDialog> dialog;
    std::string heard;
};

TEST_F(GameDialogViewTest, ShowsWhatItsModelHas) {
    dialog->cost = "250";
    dialog->ticketIconEnabled = true;
    dialog->checkboxEnabled = true;
    GameDialogView& full = Open();
    EXPECT_EQ(Find<engine::Label>(full, "message")->GetText(), "Sell the old carousel?");
    for (const char* name : {"title", "cost", "ticket", "closeButton", "acceptButton", "checkbox"})
        EXPECT_TRUE(IsShown(full, name)) << name;
    // The cost shows the ticket alone, as the model enables no other icon.
    for (const char* name : {"coin", "heart"}) EXPECT_FALSE(IsShown(full, name)) << name;
    EXPECT_EQ(Find<>(full, "acceptButton")->Host().GetBelow<engine::Label>()->GetText(), "Sell");
    EXPECT_FALSE(full.IsCheckboxToggleOn());
    Tap(*Find<engine::Toggle>(full, "checkbox"));
    EXPECT_TRUE(full.IsCheckboxToggleOn());
    // Makes room under the same id for the second dialog.
    Views().RemoveView(View::GameDialogView);

    dialog = engine::Make<GameDialog>("Only a message");
    // The close button has to be switched off by hand, while the other elements stay away merely
    // because the model says nothing of them.
    dialog->closeButtonEnabled = false;
    GameDialogView& bare = Open();
    for (const char* name : {"title", "cost", "ticket", "closeButton", "acceptButton", "checkbox"})
        EXPECT_FALSE(IsShown(bare, name)) << name;
    EXPECT_EQ(Find<>(bare, "message")->Rect()->Height(), GameDialogView::MESSAGE_HEIGHT);
}

// The word after each entry pins the order of events. Accepting removes the view first and then
// calls back; the close button calls back while the view is still there. Emptying heard after each
// step makes a second call of the same callback visible in the comparison.
TEST_F(GameDialogViewTest, EachWayOutCallsWhatBelongsToItOnce) {
    Tap(*Find<engine::Button>(Open(), "acceptButton"));
    EXPECT_EQ(std::exchange(heard, ""), "accepted gone ");

    MakeDialog();
    Tap(*Find<engine::Button>(Open(), "closeButton"));
    EXPECT_EQ(std::exchange(heard, ""), "closed open ");
    // The callback still saw the view open, so this makes sure that it does go afterwards.
    EXPECT_FALSE(Views().IsActiveView(View::GameDialogView));

    MakeDialog();
    Open();
    // Removal from outside counts as closing, but here the view is already gone when the callback
    // runs.
    Views().RemoveView(View::GameDialogView);
    EXPECT_EQ(std::exchange(heard, ""), "closed gone ");

    MakeDialog();
    Open();
    PressBack();
    EXPECT_EQ(std::exchange(heard, ""), "closed open ");

    MakeDialog();
    // Without a close button, the back button accepts instead of closing.
    dialog->closeButtonEnabled = false;
    Open();
    PressBack();
    EXPECT_EQ(std::exchange(heard, ""), "accepted gone ");

    MakeDialog();
    dialog->viewId = View::SkipTutoPopupView;  // takes the presses that no other view hears meanwhile
    Open(View::SkipTutoPopupView);
    PressBack();
    // "gone" tells nothing about the view opened here: Hear asks for GameDialogView, and this
    // dialog was opened under another id.
    EXPECT_EQ(std::exchange(heard, ""), "closed gone ");
}

// With shouldDismissOnButtonClicked off, accepting calls back once and leaves the view open. From
// then on neither button has an effect, as the single entry in heard shows.
TEST_F(GameDialogViewTest, OneThatStaysStillAcceptsOnlyOnce) {
    dialog->shouldDismissOnButtonClicked = false;
    GameDialogView& view = Open();
    // Has to be announced before the tap that causes it.
    ExpectError("AcceptDialog : Bypassing removal Dialog view.\ndialog.shouldDismissOnButtonClicked is False.");
    Tap(*Find<engine::Button>(view, "acceptButton"));
    // Five seconds pass so that the second tap is not merely too close to the first.
    Pass(5);
    Tap(*Find<engine::Button>(view, "acceptButton"));
    Tap(*Find<engine::Button>(view, "closeButton"));
    EXPECT_EQ(heard, "accepted open ");
    EXPECT_TRUE(Views().IsActiveView(View::GameDialogView));
}

TEST_F(GameDialogViewTest, ADialogTakesTheWaitingScreenAwayUnlessItWasDescribedOutside) {
    // Opened only now because SetUp has already made a dialog, and making one directly takes this
    // view away.
    Views().AddView(View::OverlayLoadingView, "Please wait");
    std::shared_ptr<GameDialog> described;
    // The alignment arrives as a number, and 3 becomes MiddleLeft. What the text leaves out keeps
    // its default: the close button is enabled and viewId is -1.
    ASSERT_TRUE(GameDialogUtils::TryGetDialogFromJson(R"({"message": "Hello", "alignment": 3, "useRedButton": true})", described));
    EXPECT_EQ(described->message, "Hello");
    EXPECT_EQ(described->alignement, engine::TextAnchor::MiddleLeft);
    EXPECT_TRUE(described->closeButtonEnabled && described->shouldDismissOnButtonClicked && described->useRedButton);
    EXPECT_EQ(described->viewId, -1);
    EXPECT_TRUE(Views().IsActiveView(View::OverlayLoadingView));
    // Making the model is enough; it is never opened as a view.
    engine::Make<GameDialog>("Bought");
    EXPECT_FALSE(Views().IsActiveView(View::OverlayLoadingView));

    ExpectError("Failed to parse JSON reward request: \"\".");
    EXPECT_FALSE(GameDialogUtils::TryGetDialogFromJson("", described));
    ExpectError("Failed to parse JSON GameDialogProxy. Details: ");
    EXPECT_FALSE(GameDialogUtils::TryGetDialogFromJson("[1]", described));
    // The dialog read successfully above is no longer held: a failed attempt leaves the pointer
    // empty.
    EXPECT_FALSE(described);
}

}  // namespace
}  // namespace Kelvane::Orvo
