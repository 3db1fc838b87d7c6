/*
 * Plays scripted touches through the test host and checks which gesture events InputSystem tells,
 * and in what order. The handlers added in SetUp write the name of an event into story, or add its
 * amounts up in a counter or sum. A test queues its input on Host(), calls Play() to run it down,
 * then compares the records. The records carry over from one step to the next, so story is cleared
 * between them.
 */
#include "game/Core/Device/InputSystem.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using Point2 = engine::Vector2;

class InputSystemTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        auto& on = InputSystem::Events();
        // The returned handler takes and ignores any arguments, so the same helper fits events of
        // different signatures.
        const auto tell = [this](const char* what) { return [this, what](auto&&...) { story += std::string(what) + " "; }; };
        on.onScreenInput.Add({this, tell("began")});
        on.onScreenInputOnUI.Add({this, tell("began-ui")});
        on.onTap.Add({this, tell("tap")});
        on.onHoldStarted.Add({this, tell("hold-started")});
        on.onHold.Add({this, [this](Point2) { ++holds; }});
        on.onHoldEnded.Add({this, tell("hold-ended")});
        on.onDrag.Add({this, [this](Point2 from, Point2 to) { dragged += to - from; }});
        on.onUiDrag.Add({this, [this](Point2, Point2) { ++uiDrags; }});
        on.onPinch.Add({this, [this](float ratio) { pinched += ratio; }});
        on.onTwist.Add({this, [this](float degrees) { twisted += degrees; }});
        on.onSingleTouchEnded.Add({this, tell("ended")});
        on.onUiSingleTouchEnded.Add({this, tell("ended-ui")});
        on.onMultiTouchEnded.Add({this, tell("two-ended")});
        on.onBackButtonPressed.Add({this, tell("back")});
        Frames(2);
    }
    void Play() {
        while (Host().HasScript()) Frames();
        // One frame more after the script is empty, so that whatever follows from the last input
        // is still recorded.
        Frames();
    }
    std::string story;
    int holds = 0, uiDrags = 0;
    float pinched = 0, twisted = 0;
    Point2 dragged{0, 0};
};

TEST_F(InputSystemTest, TapsHoldsAndDragsAreToldApart) {
    Host().Tap({300, 300});
    Play();
    EXPECT_EQ(story, "began tap ended ");

    story.clear();
    Host().Press({300, 300});
    Frames();
    // The finger rests during this time, which turns the press into a hold: no tap is told on
    // release.
    Pass(1);
    Host().Release({300, 300});
    Play();
    EXPECT_EQ(story, "began hold-started hold-ended ended ");
    EXPECT_GT(holds, 10);

    story.clear();
    Host().Drag({300, 300}, {500, 300}, 20);
    Play();
    EXPECT_EQ(story, "began ended ");
    // The finger travels 200 to the right and 179 to 201 is accepted, so a short stretch at the
    // start may be missing from the reported steps.
    EXPECT_NEAR(dragged.x, 190, 11);
}

TEST_F(InputSystemTest, ATouchThatBeganOnTheInterfaceStaysWithIt) {
    engine::SceneObject& canvas = engine::SceneObject::Create("Canvas");
    canvas.Add<engine::Canvas>();
    engine::SceneObject& panel = engine::SceneObject::Create("panel", &canvas);
    panel.Add<engine::RectTransform>().SetSize({200, 200});
    panel.Add<engine::Image>();
    Frames();
    // The drag ends 260 to the right of its start, more than the panel's whole width, so it leaves
    // the panel. The touch must count as the interface's to the end all the same.
    Host().Drag({640, 360}, {900, 360});
    Play();
    EXPECT_EQ(story, "began-ui ended-ui ");
    EXPECT_GT(uiDrags, 0);
    EXPECT_EQ(dragged.x, 0);
}

TEST_F(InputSystemTest, TwoFingersPinchAndTwistAndTheNextTapStillCounts) {
    Host().Press({600, 300}, 0);
    Host().Press({700, 300}, 1);
    Host().Move({772, 300}, 1);
    Play();
    // The gap between the fingers grows from 100 to 172. Those 72 pixels count as 0.1, so the
    // ratio is not taken against the old gap, which would give 0.72.
    EXPECT_NEAR(pinched, 0.1f, 1e-4f);
    Host().Move({600, 472}, 1);
    Play();
    // Seen from the first finger, the second goes from (172, 0) to (0, 172): the distance stays
    // and the angle grows by a quarter turn.
    EXPECT_NEAR(twisted, 90, 1e-3f);
    Host().Release({600, 472}, 1);
    Host().Release({600, 300}, 0);
    Play();
    story.clear();
    Host().Tap({100, 100});
    Play();
    EXPECT_EQ(story, "began tap ended ");
}

// Each lock ends with its owner, in whichever order they go.
TEST_F(InputSystemTest, OnlyWhatAllHoldsAllowIsTold) {
    const auto tapAndGoBack = [this] {
        story.clear();
        Host().Tap({100, 100});
        Host().PressBack();
        Play();
        return story;
    };
    // A TouchHold lists the gestures that still get through, not those it blocks. Tap is not in
    // this list, so it falls silent.
    auto first = std::make_unique<TouchHold>(std::vector{Gesture::ScreenInput, Gesture::Back});
    EXPECT_EQ(tapAndGoBack(), "began ended back ");
    // Two holds leave only what both lists name, here ScreenInput: the first shuts out Tap and the
    // second Back.
    const auto second = std::make_unique<TouchHold>(std::vector{Gesture::ScreenInput, Gesture::Tap});
    EXPECT_EQ(tapAndGoBack(), "began ended ");
    first.reset();
    EXPECT_EQ(tapAndGoBack(), "began tap ended ");
    EXPECT_TRUE(InputSystem::IsHeld());
}

}  // namespace
}  // namespace Kelvane::Orvo
