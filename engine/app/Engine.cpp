/*
 * Drives a game on its host, one frame after another, and brings it to an end in order. Frame
 * first takes in time, input and events from outside, then moves the scene on, lays it out and
 * draws it. Quit and the host's own wish to quit only set a flag; later frames still run until the
 * farewell is over or its time is up, and then End shuts everything down. The one living engine is
 * reached through `running`.
 */
#include "engine/app/Engine.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/core/Clock.h"
#include "engine/core/Later.h"
#include "engine/core/Task.h"
#include "engine/core/Workers.h"
#include "engine/files/Preferences.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layout.h"
#include "engine/ui/UiEvents.h"

namespace engine {
namespace {
Engine* running = nullptr;
constexpr double LONGEST_FAREWELL = 2;  // seconds
}  // namespace

Engine::Engine(Host& h) : host(h), preferences(std::make_unique<Preferences>(h.DataFiles())), speakers(h.HasSpeakers()) {
    running = this;
    ResumeLater();
    SceneWorld::SetSceneBuilder(&Template::BuildScene);
    Canvas::SetScreenSize(host.ScreenSize());
}

Engine::~Engine() {
    // Before `running` is cleared, so that what End calls can still reach the engine through Get.
    End();
    running = nullptr;
}

Engine& Engine::Get() {
    if (!running) throw std::logic_error("no engine runs");
    return *running;
}
bool Engine::IsRunning() { return running && !running->ended; }

void Engine::Run() {
    while (Frame()) {
    }
}

void Engine::Quit() { quitting = true; }

// The order is part of the engine's contract: what one step decides, the next one shows in the same frame.
bool Engine::Frame() {
    if (ended) return false;
    TakeOutsideEvents();
    RunLater();
    world.FinishLoads();
    UiEvents::Update();
    Layout::Update();  // what starts may note where it rests
    world.StartComponents();
    world.UpdateComponents();
    StepTweens();
    StepTasks();
    Animator::StepAll();
    world.LateUpdateComponents();
    Layout::Update();
    world.RemoveDoomed();
    // These tasks may change the layout or doom further objects, hence the second layout and
    // removal after them.
    StepEndOfFrameTasks();
    Layout::Update();
    world.RemoveDoomed();
    speakers.Update(Clock::UnscaledDeltaTime());
    if (host.ShowsFrames()) Draw();
    Assets::FinishUnloading();
    if (quitting && HasTakenLeave()) End();
    return !ended;
}

bool Engine::HasTakenLeave() {
    // The first call alone sets the limit and starts the farewell. Asked first at second 100, it
    // lets the game end at 102 at the latest. Unscaled time keeps a paused game from waiting
    // forever.
    if (!latestEnd) {
        latestEnd = Clock::UnscaledTime() + LONGEST_FAREWELL;
        if (farewell) leaving = StartTask(farewell());
    }
    return !leaving.IsRunning() || Clock::UnscaledTime() >= *latestEnd;
}

void Engine::TakeOutsideEvents() {
    const OutsideEvents events = host.NextFrame();
    Clock::Advance(events.seconds);
    Canvas::SetScreenSize(host.ScreenSize());
    Input::Take(events.input);
    if (events.minimised) {
        world.Focus(false);
        preferences->Flush();
    }
    if (events.restored) world.Focus(true);
    for (const std::string& link : events.links) linkOpened(link);
    // Adds to the flag, so a frame without a quit event does not undo an earlier Quit.
    quitting |= events.quit;
}

void Engine::End() {
    // Both Frame and the destructor come here; only the first call does the work.
    if (ended) return;
    closing();
    world.Quit();
    // Set after the closing callbacks and the world's Quit, which therefore still see IsRunning
    // answer true.
    ended = true;
    StopAllTasks();
    StopLater();
    Workers::Finish();
    FreeRetired();
    // Last, so that preferences written during the steps above are stored too.
    preferences->Flush();
}

}  // namespace engine
