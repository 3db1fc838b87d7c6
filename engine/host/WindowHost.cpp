/*
 * Runs the engine on a desktop through SDL. NextFrame shows the last picture, waits for the pace,
 * measures the time that passed and then empties SDL's queue, handing input to the parts for
 * mouse, fingers and keys, which append to the same InputEvents. What lasts longer than a frame,
 * such as a held button, the Escape key or the window's size, is kept in members between calls.
 * The mouse plays one finger or two, under contact numbers apart from those of real fingers.
 */
#include "engine/host/WindowHost.h"

#include <SDL.h>
#include <unistd.h>

#include <cmath>
#include <filesystem>
#include <fstream>
#include <numbers>
#include <thread>
#include <utility>

#include "engine/core/Log.h"
#include "engine/host/GlSurface.h"

namespace engine {
namespace {

// Stays the same for one installation of the system, and tells nothing else about it.
std::string MachineId() {
    std::string id;
    std::getline(std::ifstream("/etc/machine-id") >> std::ws, id);
    return id.empty() ? "unknown-device" : "desktop-" + id.substr(0, 16);
}

// The desktop's folder for pictures, which has a name in the user's language. Empty where there is none.
std::string PicturesFolder() {
    const char* const home = std::getenv("HOME");
    const char* const settings = std::getenv("XDG_CONFIG_HOME");
    if (!home) return {};
    constexpr std::string_view NAME = "XDG_PICTURES_DIR=\"";
    std::ifstream names((settings ? settings : std::string(home) + "/.config") + "/user-dirs.dirs");
    std::string folder = "$HOME/Pictures";
    // With HOME at /home/user the line XDG_PICTURES_DIR="$HOME/Bilder" ends as /home/user/Bilder.
    // NAME takes the opening quote along, and the last character is the closing one. A later line
    // wins over an earlier one, and without any the default above stays.
    for (std::string line; std::getline(names, line);)
        if (line.starts_with(NAME) && line.ends_with('"')) folder = line.substr(NAME.size(), line.size() - NAME.size() - 1);
    if (folder.starts_with("$HOME")) folder.replace(0, 5, home);
    return std::filesystem::is_directory(folder) ? folder : std::string();
}

const char* LanguageName(const SDL_Locale* locale) {
    static constexpr std::pair<std::string_view, const char*> NAMES[] = {
        {"en", "English"}, {"fr", "French"},  {"pt", "Portuguese"}, {"de", "German"}, {"es", "Spanish"}, {"nl", "Dutch"},
        {"ru", "Russian"}, {"it", "Italian"}, {"sv", "Swedish"},    {"ko", "Korean"}, {"ja", "Japanese"}};
    for (const auto& [code, name] : NAMES)
        if (locale && locale->language && code == locale->language) return name;
    return "English";
}

// Smaller jumps of the date, as when the clock is set right, don't count as sleep.
constexpr double SHORTEST_SLEEP = 5;  // seconds
// The mouse is contact 0.
constexpr int TWO_FINGERS[] = {1, 2}, FIRST_FINGER = 10;
constexpr float FINGERS_APART = 40, DEGREES_A_PIXEL = 0.3f;  // apart from the mouse

}  // namespace

// The variables may name a display that cannot be reached, as after a remote login.
bool WindowHost::HasDisplay() {
    if (!std::getenv("DISPLAY") && !std::getenv("WAYLAND_DISPLAY")) return false;
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return false;
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    // SDL may also start with a driver that shows nothing, so a running video system alone proves
    // no display.
    const bool shows = driver == "x11" || driver == "wayland";
    // Kept open for the window: a display whose only program has gone begins anew, and would not be found.
    if (!shows) SDL_QuitSubSystem(SDL_INIT_VIDEO);
    return shows;
}

void WindowHost::ShowMessage(const std::string& title, const std::string& text) {
    // The log comes first, as the box waits until it is closed and may not open at all.
    LogError(text);
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), text.c_str(), nullptr);
}

WindowHost::WindowHost(const std::string& title, Vector2 s, const std::string& dataFolder)
    : size(s), files(dataFolder), photoFolder(PicturesFolder()) {
    // With the title "Orvo" the photos go to a folder such as /home/user/Bilder/Orvo, and without
    // a pictures folder below the data.
    photoFolder += photoFolder.empty() ? dataFolder + "/Photos" : "/" + title;
    surface = GlSurface::OpenWindow(title, size);
    device.uniqueId = MachineId();
    device.model = "Desktop";
    device.system = SDL_GetPlatform();
    device.processors = SDL_GetCPUCount();
    if (surface) device.graphicsName = surface->CardName();
    device.memoryMegabytes = SDL_GetSystemRAM();
    SDL_Locale* locales = SDL_GetPreferredLocales();
    device.language = LanguageName(locales);
    SDL_free(locales);
}

WindowHost::~WindowHost() = default;

double WindowHost::SteadySeconds() const { return std::chrono::duration<double>(Clock::now() - started).count(); }

DateTime WindowHost::UtcNow() const {
    const auto now = std::chrono::system_clock::now().time_since_epoch();
    return DateTime::FromUnixMilliseconds(std::chrono::duration_cast<std::chrono::milliseconds>(now).count());
}

void WindowHost::KeepPace() {
    // At 50 frames a second the next one is due 20 ms after the last: work of 12 ms leaves a wait
    // of 8, work of 30 ms none. A delay is not made up later, as `lastFrame` takes the time that
    // it really was.
    const auto next = lastFrame + std::chrono::duration_cast<Clock::duration>(std::chrono::duration<double>(1.0 / frameRate));
    std::this_thread::sleep_until(next);
}

// The window counts from its top, the engine from the bottom.
Vector2 WindowHost::ToScreen(int x, int y) const { return {static_cast<float>(x), size.y - static_cast<float>(y)}; }

// The steady clock stands still while the computer sleeps, its date goes on.
bool WindowHost::HasSlept() {
    const auto date = std::chrono::system_clock::now();
    // An hour asleep gives about 3600 seconds by the date and next to none by the steady clock,
    // far over the limit. A frame that merely took 10 seconds counts 10 on both, which leaves
    // about 0.
    const auto passed = std::chrono::duration<double>(date - std::exchange(lastDate, date)).count();
    return passed - std::chrono::duration<double>(Clock::now() - lastFrame).count() > SHORTEST_SLEEP;
}

// Two fingers. With the right button they turn about where it went down as the mouse goes sideways,
// with the middle one they follow the mouse.
void WindowHost::TouchWithTwo(TouchPhase phase, Vector2 mouse, InputEvents& input) {
    const bool isTurning = twoFingerButton == SDL_BUTTON_RIGHT;
    // 100 pixels to the right make 30 degrees, about 0.52 radians, counterclockwise because y
    // points up. At angle 0 the two lie level, 80 pixels apart.
    const float angle = isTurning ? (mouse.x - turningCenter.x) * DEGREES_A_PIXEL * std::numbers::pi_v<float> / 180 : 0;
    const Vector2 center = isTurning ? turningCenter : mouse;
    const Vector2 arm = Vector2{std::cos(angle), std::sin(angle)} * FINGERS_APART;
    input.contacts.push_back({TWO_FINGERS[0], phase, center - arm});
    input.contacts.push_back({TWO_FINGERS[1], phase, center + arm});
}

OutsideEvents WindowHost::NextFrame() {
    if (surface) surface->Present();
    KeepPace();
    const auto now = Clock::now();
    OutsideEvents events;
    // Must come before `lastFrame` is set anew, as HasSlept compares the date with the steady time
    // since then. A sleep is told as a loss and a gain of focus in one frame.
    events.minimised = events.restored = HasSlept();
    events.seconds = std::chrono::duration<double>(now - lastFrame).count();
    lastFrame = now;
    for (SDL_Event e; SDL_PollEvent(&e);) {
        switch (e.type) {
            case SDL_QUIT:
                events.quit = true;
                break;
            case SDL_WINDOWEVENT:
                if (e.window.event == SDL_WINDOWEVENT_MINIMIZED) events.minimised = true;
                if (e.window.event == SDL_WINDOWEVENT_RESTORED) events.restored = true;
                // Touches that follow in the same queue are already turned by the new height.
                if (e.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) size = {e.window.data1, e.window.data2};
                break;
            case SDL_DROPTEXT:
                // The list keeps a copy; the text itself comes from SDL and has to be given back.
                events.links.push_back(e.drop.file);
                SDL_free(e.drop.file);
                break;
            default:
                HearMouse(e, events.input);
                HearFinger(e, events.input);
                HearKey(e, events.input);
        }
    }
    // Carries on a key held since an earlier frame, which may bring no event in this one.
    events.input.cancelHeld |= escapeHeld;
    return events;
}

void WindowHost::HearMouse(const SDL_Event& e, InputEvents& input) {
    const auto touch = [&](TouchPhase phase, int x, int y) { input.contacts.push_back({0, phase, ToScreen(x, y)}); };
    switch (e.type) {
        case SDL_MOUSEBUTTONDOWN:
            if (e.button.which == SDL_TOUCH_MOUSEID) return;  // a finger, which is told by itself
            // One gesture at a time: further buttons are ignored until the first is let go.
            if (pressed || twoFingerButton) return;
            if (e.button.button == SDL_BUTTON_LEFT) {
                pressed = true;
                touch(TouchPhase::Began, e.button.x, e.button.y);
            } else if (e.button.button == SDL_BUTTON_RIGHT || e.button.button == SDL_BUTTON_MIDDLE) {
                twoFingerButton = e.button.button;
                // Nothing is touched yet. The two contacts begin with the first movement, and with
                // the right button this point stays their center.
                turningCenter = ToScreen(e.button.x, e.button.y);
            }
            return;
        case SDL_MOUSEMOTION:
            if (pressed) touch(TouchPhase::Moved, e.motion.x, e.motion.y);
            if (twoFingerButton) {  // a mere click is no touch
                const bool isFirst = !std::exchange(areTwoTouching, true);
                TouchWithTwo(isFirst ? TouchPhase::Began : TouchPhase::Moved, ToScreen(e.motion.x, e.motion.y), input);
            }
            return;
        case SDL_MOUSEBUTTONUP:
            if (e.button.button == twoFingerButton) {
                // Without a movement the pair never began, so there is nothing to end.
                if (std::exchange(areTwoTouching, false)) TouchWithTwo(TouchPhase::Ended, ToScreen(e.button.x, e.button.y), input);
                twoFingerButton = 0;
            }
            if (e.button.button == SDL_BUTTON_LEFT && std::exchange(pressed, false)) touch(TouchPhase::Ended, e.button.x, e.button.y);
            return;
        case SDL_MOUSEWHEEL:
            input.wheel += e.wheel.preciseY;
            input.mouse = ToScreen(e.wheel.mouseX, e.wheel.mouseY);
            return;
        default:
            return;
    }
}

void WindowHost::HearFinger(const SDL_Event& e, InputEvents& input) const {
    if (e.type != SDL_FINGERDOWN && e.type != SDL_FINGERMOTION && e.type != SDL_FINGERUP) return;
    const TouchPhase phase = e.type == SDL_FINGERDOWN ? TouchPhase::Began : e.type == SDL_FINGERUP ? TouchPhase::Ended : TouchPhase::Moved;
    // An id of 1003 becomes 13, clear of the mouse's 0 and the pair's 1 and 2.
    const int id = FIRST_FINGER + static_cast<int>(e.tfinger.fingerId % 1000);
    // SDL gives places from 0 to 1, counted from the top: a y of 0.25 at a height of 720 is 540
    // from the bottom.
    input.contacts.push_back({id, phase, {e.tfinger.x * size.x, (1 - e.tfinger.y) * size.y}, e.tfinger.pressure});
}

void WindowHost::HearKey(const SDL_Event& e, InputEvents& input) {
    if (e.type == SDL_TEXTINPUT) input.typed.push_back(e.text.text);
    if (e.type != SDL_KEYDOWN && e.type != SDL_KEYUP) return;
    const bool isDown = e.type == SDL_KEYDOWN;
    const auto key = e.key.keysym.sym;
    if (key == SDLK_ESCAPE) {
        escapeHeld = isDown;
        input.cancelHeld |= escapeHeld;  // also when it is let go within the same frame
    }
    // A held key repeats, which would switch back and forth.
    if (isDown && key == SDLK_F11 && !e.key.repeat) surface->ToggleFullScreen();
    // Here repeats count, so a held key is typed again and again.
    if (isDown && key == SDLK_BACKSPACE) input.typed.push_back("\b");
    if (isDown && key == SDLK_RETURN) input.typed.push_back("\n");
    if (isDown && key == SDLK_v && (e.key.keysym.mod & (KMOD_CTRL | KMOD_GUI)))
        if (char* const copied = SDL_GetClipboardText()) {
            input.typed.push_back(copied);
            SDL_free(copied);
        }
}

// SDL wants a text that ends in a zero byte, which a view doesn't promise, hence the string in
// between.
void WindowHost::OpenAddress(std::string_view address) { SDL_OpenURL(std::string(address).c_str()); }
void WindowHost::SetClipboard(std::string_view text) { SDL_SetClipboardText(std::string(text).c_str()); }

}  // namespace engine
