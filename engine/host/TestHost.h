#pragma once
#include <deque>
#include <filesystem>
#include <functional>
#include <memory>

#include "engine/core/TimeZone.h"
#include "engine/files/DiskFiles.h"
#include "engine/files/FaultyFiles.h"
#include "engine/host/Host.h"

namespace engine {

class GlSurface;

// A host for tests: virtual time as fast as the machine allows, scripted touches, seeded random numbers, a time zone and a data folder
// of its own. Workers run to their end between two frames. With a surface it also draws.
class TestHost final : public Host {
public:
    struct Options {
        bool draws = false;        // when a picture is asked for
        bool drawsFrames = false;  // every frame
        Vector2 screen{1280, 720};
        double secondsAFrame = 1.0 / 30;
        uint64_t seed = 1;
        int lateness = 0;  // frames at the most by which workers and services are late, by chance; with it a run repeats exactly
        DateTime start{2026, 6, 1, 12};  // universal time
        TimeZone timeZone;
        std::string dataFolder;  // kept afterwards when given, else a new one that goes with the host
    };
    explicit TestHost(Options options);
    TestHost() : TestHost(Options()) {}
    ~TestHost() override;

    // ---- The player's hand. What is scripted happens in the next frames, one movement a frame.
    void Press(Vector2 at, int finger = 0) { Touch(finger, TouchPhase::Began, at); }
    void Move(Vector2 to, int finger = 0) { Touch(finger, TouchPhase::Moved, to); }
    void Release(Vector2 at, int finger = 0) { Touch(finger, TouchPhase::Ended, at); }
    void Tap(Vector2 at);
    void Drag(Vector2 from, Vector2 to, int frames = 10);
    void PressBack();  // the device's back button, for one frame
    void Type(std::string text);
    bool HasScript() const { return !script.empty(); }

    // ---- The world outside.
    void Minimise() {
        Script([](OutsideEvents& e) { e.minimised = true; });
    }
    void Restore() {
        Script([](OutsideEvents& e) { e.restored = true; });
    }
    void CloseWindow() {
        Script([](OutsideEvents& e) { e.quit = true; });
    }
    void Resize(Vector2 screen);  // at once
    void OpenLink(std::string address) {
        Script([=](OutsideEvents& e) { e.links.push_back(address); });
    }
    // Time that passes at once, as when the device slept.
    void Sleep(double seconds) { slept += seconds; }

    FaultyFiles& Faults() { return files; }
    Device device;
    std::vector<std::string> openedAddresses;
    std::string clipboard;
    std::string launchAddress;  // the link that the program was started with
    const std::string& DataFolder() const { return folder; }

    // ---- The engine's side.
    OutsideEvents NextFrame() override;
    double SteadySeconds() const override { return time; }
    DateTime UtcNow() const override { return options.start + TimeSpan::FromSeconds(time); }
    Vector2 ScreenSize() const override { return options.screen; }
    GlSurface* Surface() override { return surface.get(); }
    bool ShowsFrames() const override { return options.drawsFrames || !surface; }
    bool HasSpeakers() const override { return false; }
    Files& DataFiles() override { return files; }
    const Device& GetDevice() const override { return device; }
    std::string LaunchAddress() const override { return launchAddress; }
    void OpenAddress(std::string_view address) override { openedAddresses.emplace_back(address); }
    void SetClipboard(std::string_view text) override { clipboard = text; }
    std::string PhotoFolder() const override { return folder + "/Photos"; }

private:
    using Step = std::function<void(OutsideEvents&)>;
    void Script(Step step) { script.push_back(std::move(step)); }
    void Touch(int finger, TouchPhase phase, Vector2 at);

    Options options;
    std::string folder;
    DiskFiles disk;
    FaultyFiles files;
    std::unique_ptr<GlSurface> surface;
    std::deque<Step> script;  // one a frame
    double time = 0, slept = 0;
};

}  // namespace engine
