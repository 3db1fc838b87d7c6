#pragma once
#include <chrono>
#include <memory>

#include "engine/files/DiskFiles.h"
#include "engine/host/Host.h"

union SDL_Event;

namespace engine {

class GlSurface;

// A window on the desktop, in real time. The mouse acts as a touch, its wheel scrolls, its other buttons act as two fingers, Escape is the
// back button, F11 fills the whole screen, and a link dropped on the window opens in the game.
// A computer that slept counts as a window that was minimised meanwhile.
class WindowHost final : public Host {
public:
    // `dataFolder` is where the game keeps what it saves. Without a display, or where nothing can draw on it, there is no Surface().
    WindowHost(const std::string& title, Vector2 size, const std::string& dataFolder);
    ~WindowHost() override;
    static bool HasDisplay();
    static void ShowMessage(const std::string& title, const std::string& text);  // for a program that can't begin
    // The link that the program was started with.
    void SetLaunchAddress(std::string address) { launchAddress = std::move(address); }

    OutsideEvents NextFrame() override;
    double SteadySeconds() const override;
    DateTime UtcNow() const override;
    Vector2 ScreenSize() const override { return size; }
    GlSurface* Surface() override { return surface.get(); }
    Files& DataFiles() override { return files; }
    const Device& GetDevice() const override { return device; }
    std::string LaunchAddress() const override { return launchAddress; }
    void OpenAddress(std::string_view address) override;
    void SetClipboard(std::string_view text) override;
    std::string PhotoFolder() const override { return photoFolder; }
    void SetTargetFrameRate(int framesPerSecond) override { frameRate = framesPerSecond; }

private:
    void KeepPace();
    Vector2 ToScreen(int x, int y) const;
    bool HasSlept();
    void HearMouse(const SDL_Event& e, InputEvents& input);
    void HearFinger(const SDL_Event& e, InputEvents& input) const;
    void HearKey(const SDL_Event& e, InputEvents& input);
    void TouchWithTwo(TouchPhase phase, Vector2 mouse, InputEvents& input);

    Vector2 size;
    DiskFiles files;
    Device device;
    std::string photoFolder, launchAddress;
    std::unique_ptr<GlSurface> surface;
    int frameRate = 30;
    using Clock = std::chrono::steady_clock;
    Clock::time_point started = Clock::now(), lastFrame = started;
    std::chrono::system_clock::time_point lastDate = std::chrono::system_clock::now();
    Vector2 turningCenter{0, 0};
    int twoFingerButton = 0;  // the one that is held
    bool pressed = false, areTwoTouching = false, escapeHeld = false;
};

}  // namespace engine
