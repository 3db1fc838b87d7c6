/*
 * Plays the outside world for a test from a queue of steps. Calls such as Tap and Type append
 * steps; NextFrame moves the virtual clock on and runs the front step on the events it returns, so
 * what is scripted shows no sooner than the next frame.
 */
#include "engine/host/TestHost.h"

#include <unistd.h>

#include "engine/core/Lateness.h"
#include "engine/core/Random.h"
#include "engine/core/Workers.h"
#include "engine/host/GlSurface.h"

namespace engine {
namespace {

std::string NewFolder() {
    std::string name = (std::filesystem::temp_directory_path() / "orvo-test-XXXXXX").string();
    // mkdtemp fills in the X's within `name` itself and answers null when it fails.
    return mkdtemp(name.data()) ? name : std::string("orvo-test");
}

}  // namespace

TestHost::TestHost(Options o)
    : options(std::move(o)), folder(options.dataFolder.empty() ? NewFolder() : options.dataFolder), disk(folder), files(disk) {
    if (options.draws || options.drawsFrames) surface = GlSurface::InMemory(options.screen);
    device.uniqueId = "test-device";
    device.model = "Test host";
    device.system = "Test";
    device.graphicsName = "Software";
    Random::Shared().Seed(options.seed);
    Lateness::Begin(options.seed, options.lateness);
    Workers::HoldBack(options.lateness > 0);
    TimeZone::SetLocal(options.timeZone);
}

TestHost::~TestHost() {
    Workers::HoldBack(false);
    std::error_code error;
    if (options.dataFolder.empty()) std::filesystem::remove_all(folder, error);
}

OutsideEvents TestHost::NextFrame() {
    options.lateness > 0 ? Workers::LetGo() : Workers::Finish();
    OutsideEvents events;
    // `slept` counts for one frame: after Sleep(60) this one lasts about 60.03 seconds and the
    // next 0.03 again.
    events.seconds = options.secondsAFrame + std::exchange(slept, 0);
    time += events.seconds;
    if (!script.empty()) {
        const Step step = std::move(script.front());
        script.pop_front();
        step(events);
    }
    return events;
}

void TestHost::Touch(int finger, TouchPhase phase, Vector2 at) {
    Script([=](OutsideEvents& e) { e.input.contacts.push_back({finger, phase, at}); });
}

void TestHost::Tap(Vector2 at) {
    Press(at);
    Release(at);
}

// With 10 frames the script grows by 12 steps: the press, ten moves, the last of them at `to`, and
// the release.
void TestHost::Drag(Vector2 from, Vector2 to, int frames) {
    Press(from);
    for (int i = 1; i <= frames; ++i) Move(from + (to - from) * (static_cast<float>(i) / static_cast<float>(frames)));
    Release(to);
}

void TestHost::PressBack() {
    Script([](OutsideEvents& e) { e.input.cancelHeld = true; });
    // A frame without the button, so that two presses in a row stay two.
    Script([](OutsideEvents&) {});
}

void TestHost::Resize(Vector2 screen) {
    options.screen = screen;
    // The old surface is destroyed within the condition, before the new one opens. Without a
    // surface only the size changes.
    if (std::exchange(surface, nullptr)) surface = GlSurface::InMemory(screen);
}

void TestHost::Type(std::string text) {
    Script([=](OutsideEvents& e) { e.input.typed.push_back(text); });
}

}  // namespace engine
