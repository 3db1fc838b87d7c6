#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/host/Host.h"
#include "engine/render/Display.h"
#include "engine/scene/SceneWorld.h"
#include "engine/sound/Speakers.h"

namespace engine {

class Preferences;
class Assets;

// Runs the game on a host: owns what lives for the whole run and calls the steps of each frame in their fixed order.
class Engine {
public:
    explicit Engine(Host& host);
    ~Engine();
    static Engine& Get();
    static bool IsRunning();  // an engine lives and has not begun to end

    // One frame; answers false once the game has quit.
    bool Frame();
    void Run();
    // The game ends after this frame and the farewell, by the same way as when its window is closed.
    void Quit();

    Host& GetHost() { return host; }
    SceneWorld& World() { return world; }
    Preferences& GetPreferences() { return *preferences; }
    const Display& GetDisplay() const { return display; }
    Speakers& GetSpeakers() { return speakers; }
    void Draw() { display.Draw(); }  // for a picture, where the host does not show each frame

    CallbackList<const std::string&> linkOpened;  // an address handed to the running game
    // What is still done once the game shall end: frames go on until this task is over, but not for long.
    std::function<Task<>()> farewell;
    CallbackList<> closing;  // before "quitting": the last chance to write what waits

private:
    void TakeOutsideEvents();
    bool HasTakenLeave();
    void End();

    Host& host;
    std::unique_ptr<Preferences> preferences;
    Speakers speakers;  // outlives the scenes, whose sources fall silent as they go
    SceneWorld world;
    Display display;
    std::optional<double> latestEnd;
    TaskHandle leaving;
    bool quitting = false, ended = false;
};

}  // namespace engine
