/*
 * Follows a warning message over time: how long it stays, how it fades, and what happens when
 * another one comes or the view is removed early. Shown looks up the active view anew at each
 * call, so the tests hold no pointer to a view that may have gone.
 */
#include "game/ViewManager/GameWarningMessageView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

class GameWarningMessageViewTest : public ScreenTest {
protected:
    static GameWarningMessageView* Shown() { return Views().GetActiveView<GameWarningMessageView>(View::GameWarningMessageView); }
    // Only valid while a message is shown, since Shown may return null.
    static engine::Label& Label() { return *Shown()->Host().GetBelow<engine::Label>(); }
    using Type = GameWarningMessageView::MessageType;
};

TEST_F(GameWarningMessageViewTest, StaysTwoSecondsFadesAndGoes) {
    GameWarningMessageView::ShowGameWarningMessage("Not enough coins", Type::Normal);
    EXPECT_EQ(Label().GetText(), "Not enough coins");
    const engine::Color normal = Label().GetColor();
    Pass(2);
    EXPECT_EQ(Label().GetColor().a, 1);
    Pass(0.6);
    // At 2.6 seconds the fade is under way, with an alpha between 0.3 and 0.6; the message has to
    // be gone by 3.2 seconds.
    EXPECT_NEAR(Label().GetColor().a, 0.45f, 0.15f);
    EXPECT_TRUE(PassUntil([] { return !Shown(); }, 0.6));

    // With 0 as the last argument there is no slow end: the message is there at 1.9 seconds and
    // gone at 2.1.
    GameWarningMessageView::ShowGameWarningMessage("No way", Type::Error, 0);
    EXPECT_NE(Label().GetColor(), normal);
    Pass(1.9);
    EXPECT_TRUE(Shown());
    Pass(0.2);
    EXPECT_FALSE(Shown());
}

TEST_F(GameWarningMessageViewTest, ANewOneTakesThePlaceOfTheLast) {
    GameWarningMessageView::ShowGameWarningMessage("Not enough coins", Type::Normal);
    Pass(1.5);
    GameWarningMessageView::ShowGameWarningMessage("No room", Type::Normal);
    // Three seconds after the first message, which alone would be fading by now, the second is 1.5
    // seconds old. It still stands, so its time began anew.
    Pass(1.5);
    ASSERT_TRUE(Shown());
    EXPECT_EQ(Label().GetText(), "No room");
}

TEST_F(GameWarningMessageViewTest, ANewOneIsNotHurtByTheEndOfTheLast) {
    GameWarningMessageView::ShowGameWarningMessage("First", Type::Normal);
    Frames(2);
    Tap(*Shown()->Host().GetBelow<engine::Button>());
    EXPECT_FALSE(Shown());

    GameWarningMessageView::ShowGameWarningMessage("First", Type::Normal);
    Frames(2);
    // Removes the first message early and opens the second at once, so anything left over from the
    // first would strike the second within the next second.
    Views().RemoveView(View::GameWarningMessageView);
    GameWarningMessageView::ShowGameWarningMessage("Second", Type::Normal);
    Pass(1);
    ASSERT_TRUE(Shown());
    EXPECT_EQ(Label().GetText(), "Second");
    // Switching off the main canvas also ends a message that still had time left.
    Views().SetMainCanvasActive(false);
    EXPECT_FALSE(Shown());
}

}  // namespace
}  // namespace Kelvane::Orvo
