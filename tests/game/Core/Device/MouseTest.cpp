// What a player at a desktop does with the mouse alone, from the window's events on.
#include <SDL.h>

#include "engine/core/PerRun.h"
#include "engine/host/WindowHost.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "game/Core/Device/InputSystem.h"
#include "tests/EngineTest.h"
#include "tests/engine/files/TemporaryFolder.h"

namespace Kelvane::Orvo {
namespace {

using engine::Vector2;

// The left half of the screen is a list with a button in it, the right half is the park.
class MouseTest : public testing::Test, public engine::Object {
protected:
    MouseTest() {
        // An error logged at any moment, teardown included, fails the running test. Lines of other
        // levels are dropped.
        engine::SetLogSink([](engine::LogLevel level, std::string_view line) {
            if (level == engine::LogLevel::Error) ADD_FAILURE() << line;
        });
        // The offscreen driver lets the window open without a display. The hint has to stand while
        // the host is built and is reset right after, so that it does not linger for the rest of
        // the process.
        SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
        host = std::make_unique<engine::WindowHost>("Mouse", Vector2(1280, 720), folder.Path());
        SDL_ResetHint(SDL_HINT_VIDEODRIVER);
        host->SetTargetFrameRate(1000);
        game = std::make_unique<engine::Engine>(*host);

        engine::SceneObject& canvas = engine::SceneObject::Create("Canvas");
        canvas.Add<engine::Canvas>();
        engine::SceneObject& view = Element("list", canvas, {640, 720});
        view.Add<engine::Image>();
        list = &view.Add<engine::ScrollView>();
        // With 50000 of content in a view of 720, there are 49280 left to scroll, so the small
        // movements below cannot run into the lower end.
        engine::SceneObject& content = Element("content", view, {640, 50000});
        list->SetContent(content.Rect());
        engine::SceneObject& button = Element("button", content, {640, 200});
        button.Add<engine::Image>();
        button.Add<engine::Button>().OnClick().Add({this, [this] { ++clicks; }});

        auto& gestures = InputSystem::Events();
        gestures.onTap.Add({this, [this](Vector2) { ++taps; }});
        gestures.onDrag.Add({this, [this](Vector2 from, Vector2 to) { dragged += to - from; }});
        gestures.onMultiDrag.Add({this, [this](Vector2 from, Vector2 to) { draggedByTwo += to - from; }});
        gestures.onPinch.Add({this, [this](float ratio) { zoomed += ratio; }});
        gestures.onTwist.Add({this, [this](float degrees) { turned += degrees; }});
        Frames(3);
    }
    ~MouseTest() override {
        // The engine was built on *host, so it has to go first. The log sink is removed last, so
        // that errors raised during the teardown still count.
        game.reset();
        engine::ResetPerRun();
        engine::FreeRetired();
        host.reset();
        engine::SetLogSink({});
    }

    // At the upper left of its parent.
    static engine::SceneObject& Element(const char* name, engine::SceneObject& parent, Vector2 size) {
        engine::SceneObject& object = engine::SceneObject::Create(name, &parent);
        auto& rect = object.Add<engine::RectTransform>();
        rect.SetAnchors({0, 1}, {0, 1});
        rect.SetPivot({0, 1});
        rect.SetSize(size);
        rect.SetAnchoredPosition({0, 0});
        return object;
    }
    void Frames(int count) {
        while (count-- > 0) game->Frame();
    }
    // Positions are in window pixels, with y counted downward as SDL does. A frame follows each
    // event, so a press and its release are handled in different frames.
    void Button(uint32_t type, int button, int x, int y) {
        SDL_Event event{.type = type};
        event.button.button = static_cast<uint8_t>(button);
        event.button.x = x;
        event.button.y = y;
        SDL_PushEvent(&event);
        Frames(1);
    }
    void Drag(int button, int fromX, int fromY, int toX, int toY) {
        Button(SDL_MOUSEBUTTONDOWN, button, fromX, fromY);
        for (int i = 1; i <= 10; ++i) {
            SDL_Event event{.type = SDL_MOUSEMOTION};
            // The product is taken before the division, so whole numbers lose little and the tenth
            // step lands exactly on the target: 900 to 1100 gives 920, 940 and so on up to 1100.
            event.motion.x = fromX + (toX - fromX) * i / 10;
            event.motion.y = fromY + (toY - fromY) * i / 10;
            SDL_PushEvent(&event);
            Frames(1);
        }
        Button(SDL_MOUSEBUTTONUP, button, toX, toY);
        Frames(1);
    }
    void Wheel(float turns, int x) {
        SDL_Event event{.type = SDL_MOUSEWHEEL};
        // Only the precise amount is filled in and the whole-number field stays 0, so the turn has
        // to be read from preciseY. The position decides whether the list or the park gets it.
        event.wheel.preciseY = turns;
        event.wheel.mouseX = x;
        event.wheel.mouseY = 300;
        SDL_PushEvent(&event);
        Frames(2);
    }

    engine::TemporaryFolder folder;
    std::unique_ptr<engine::WindowHost> host;
    std::unique_ptr<engine::Engine> game;
    engine::ScrollView* list = nullptr;
    int clicks = 0, taps = 0;
    Vector2 dragged{0, 0}, draggedByTwo{0, 0};
    float zoomed = 0, turned = 0;
};

TEST_F(MouseTest, DoesAllThatFingersDo) {
    Button(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_LEFT, 100, 50);
    Button(SDL_MOUSEBUTTONUP, SDL_BUTTON_LEFT, 100, 50);
    EXPECT_EQ(clicks, 1);
    const float top = list->VerticalNormalizedPosition();
    // The pointer moves up by 300, and the list moves away from its top, where the normalized
    // position is highest.
    Drag(SDL_BUTTON_LEFT, 300, 600, 300, 300);
    const float dragged300 = list->VerticalNormalizedPosition();
    EXPECT_LT(dragged300, top);
    Frames(200);  // it glides to its rest
    // Read again after the glide, because comparing the wheel's effect with dragged300 could pass
    // on the glide alone.
    const float rest = list->VerticalNormalizedPosition();
    Wheel(-2, 300);
    EXPECT_LT(list->VerticalNormalizedPosition(), rest) << "the wheel scrolls the list below it";
    // All input so far was over the list, so none of it may have reached the park as a zoom or a
    // drag.
    EXPECT_EQ(zoomed, 0);
    EXPECT_EQ(dragged, Vector2(0, 0));

    Wheel(1, 900);
    EXPECT_GT(zoomed, 0);
    Drag(SDL_BUTTON_LEFT, 900, 300, 1100, 200);
    // The pointer moves in steps of 20 pixels, and 159 to 201 is accepted, so up to two of the ten
    // steps may go unreported. Window y falls from 300 to 200 while the reported y grows, since
    // the game counts y upward.
    EXPECT_NEAR(dragged.x, 180, 21);
    EXPECT_NEAR(dragged.y, 90, 11) << "up";
    dragged = {0, 0};
    zoomed = 0;
    // A drag with the right button is told as a twist: 200 pixels sideways make about 54 degrees,
    // with no pinch mixed in.
    Drag(SDL_BUTTON_RIGHT, 900, 300, 1100, 300);
    EXPECT_NEAR(turned, 54, 1);
    EXPECT_NEAR(zoomed, 0, 0.001f);
    turned = 0;
    draggedByTwo = {0, 0};
    // The middle button gives the drag of two fingers, which must leave the sum of one-finger
    // drags untouched.
    Drag(SDL_BUTTON_MIDDLE, 900, 300, 1100, 300);
    EXPECT_NEAR(draggedByTwo.x, 180, 21);
    EXPECT_NEAR(turned, 0, 0.001f);
    EXPECT_EQ(dragged, Vector2(0, 0));
    // The counter was never reset, so this also covers the click on the button at the start, which
    // belongs to the interface.
    EXPECT_EQ(taps, 0) << "a quick turn is no tap on what lies below";
}

}  // namespace
}  // namespace Kelvane::Orvo
