/*
 * Plays the part of the window and the system through the host and checks what reaches the
 * components, the canvas, the link listeners and the stored preferences. A listening component
 * writes each event as a word into the fixture's string, so the tests compare both which events
 * came and in what order.
 */
#include "engine/core/Clock.h"
#include "engine/files/Preferences.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "tests/EngineTest.h"

namespace engine {
namespace {

// The string must be set before the first event, since the handlers write through the pointer
// without asking.
class Listener : public Component {
public:
    std::string* heard = nullptr;

protected:
    void OnPaused(bool paused) override { *heard += paused ? "paused " : "resumed "; }
    void OnFocus(bool focused) override { *heard += focused ? "focus " : "no focus "; }
    void OnQuitting() override { *heard += "quitting "; }
    void OnDisabled() override { *heard += "disabled "; }
    void OnDestroyed() override { *heard += "destroyed "; }
};

class OutsideEventsTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        SceneObject::Create("listener").Add<Listener>().heard = &heard;
    }
    std::string heard;
};

TEST_F(OutsideEventsTest, MinimisingIsOneLossOfFocusAndWritesThePreferences) {
    Engine().GetPreferences().SetInt("coins", 5);
    Host().Minimise();
    Host().Restore();
    Frames(3);
    // Neither "paused" nor "resumed" is heard, and the focus goes and returns just once.
    EXPECT_EQ(heard, "no focus focus ");
    // A second Preferences reads the files anew, so the value must have been written and not
    // merely kept in memory.
    EXPECT_EQ(Preferences(Host().DataFiles()).GetInt("coins"), 5);
}

TEST_F(OutsideEventsTest, ScreensFollowTheSizeOfTheWindow) {
    const Canvas& canvas = SceneObject::Create("canvas").Add<Canvas>();
    Frames();
    // One upright and one wide size, so that a swap of width and height would be noticed.
    for (const Vector2& size : {Vector2{720, 1280}, Vector2{2560, 1080}}) {
        Host().Resize(size);
        Frames();
        EXPECT_EQ(Canvas::ScreenSize(), size);
        EXPECT_EQ(glm::round(canvas.PixelSize()), size);
    }
}

TEST_F(OutsideEventsTest, LinksReachTheRunningGame) {
    std::vector<std::string> links;
    Engine().linkOpened.Add({this, [&](const std::string& link) { links.push_back(link); }});
    Host().OpenLink("orvo://gift");
    Frames(2);
    EXPECT_EQ(links, std::vector<std::string>{"orvo://gift"});
}

TEST_F(OutsideEventsTest, TheWindowAndTheGameEndItTheSameWay) {
    for (const bool byWindow : {true, false}) {
        // The first round has ended the engine for good, so the second needs a new one with a new
        // listener.
        if (!byWindow) SetUp();
        heard.clear();
        Engine().GetPreferences().SetInt("visits", 1);
        byWindow ? Host().CloseWindow() : Engine().Quit();
        // The frame that ends the game already returns false, and within it components are told of
        // quitting before they are disabled and destroyed.
        EXPECT_FALSE(Engine().Frame());
        EXPECT_EQ(heard, "quitting disabled destroyed ");
        EXPECT_TRUE(Preferences(Host().DataFiles()).Has("visits"));
        EXPECT_FALSE(Engine().Frame()) << "nothing moves any more";
    }
}

}  // namespace
}  // namespace engine
