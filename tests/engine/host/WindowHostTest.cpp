/*
 * Checks a WindowHost on SDL's offscreen driver by pushing made-up events into SDL's own queue.
 * NextFrame takes them in, and the tests compare the input it returns or the host's state
 * afterwards. Each test first demands a Surface, so without a window it ends there.
 */
#include "engine/host/WindowHost.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include "engine/host/GlSurface.h"
#include "tests/engine/files/TemporaryFolder.h"

namespace engine {
namespace {

class WindowHostTest : public testing::Test {
protected:
    // A window that nobody sees.
    WindowHostTest() {
        // This comes before the host is made, since SDL reads the hint when its video starts. The
        // override priority wins over an environment variable.
        SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
        host = std::make_unique<WindowHost>("Test", Vector2{640, 360}, folder.Path());
    }
    ~WindowHostTest() override {
        // Left to the member's own destruction, the host would go only after the hint was reset.
        host.reset();
        SDL_ResetHint(SDL_HINT_VIDEODRIVER);
    }
    static void PushKey(uint32_t type, SDL_Keycode key, uint16_t modifiers = KMOD_NONE) {
        SDL_Event event{};
        event.type = type;
        event.key.keysym.sym = key;
        event.key.keysym.mod = modifiers;
        SDL_PushEvent(&event);
    }
    TemporaryFolder folder;
    std::unique_ptr<WindowHost> host;
};

TEST_F(WindowHostTest, AShortPressOfEscapeCounts) {
    ASSERT_TRUE(host->Surface());
    PushKey(SDL_KEYDOWN, SDLK_ESCAPE);
    PushKey(SDL_KEYUP, SDLK_ESCAPE);
    // Both events are in the queue before this frame, so the key is already up again. The press
    // must still show for one frame, or a quick tap would be lost.
    EXPECT_TRUE(host->NextFrame().input.cancelHeld);
    EXPECT_FALSE(host->NextFrame().input.cancelHeld);
    PushKey(SDL_KEYDOWN, SDLK_ESCAPE);
    EXPECT_TRUE(host->NextFrame().input.cancelHeld);
    EXPECT_TRUE(host->NextFrame().input.cancelHeld) << "a finger that rests on it";
}

TEST_F(WindowHostTest, TypesWhatWasCopied) {
    ASSERT_TRUE(host->Surface());
    host->SetClipboard("ABCD-1234");
    PushKey(SDL_KEYDOWN, SDLK_v);  // the letter comes as a text
    EXPECT_TRUE(host->NextFrame().input.typed.empty());
    PushKey(SDL_KEYDOWN, SDLK_v, KMOD_LCTRL);
    EXPECT_EQ(host->NextFrame().input.typed, std::vector<std::string>{"ABCD-1234"});
}

TEST_F(WindowHostTest, ThePlayerMayResizeIt) {
    ASSERT_TRUE(host->Surface());
    EXPECT_TRUE(SDL_GetWindowFlags(host->Surface()->Window()) & SDL_WINDOW_RESIZABLE);
    SDL_Event event{};
    event.type = SDL_WINDOWEVENT;
    event.window.event = SDL_WINDOWEVENT_SIZE_CHANGED;
    // For this event SDL puts the width into data1 and the height into data2.
    event.window.data1 = 900;
    event.window.data2 = 1600;
    SDL_PushEvent(&event);
    host->NextFrame();
    EXPECT_EQ(host->ScreenSize(), Vector2(900, 1600));
}

}  // namespace
}  // namespace engine
