// The ways in which a game can fail, to see what the reports and the player get to hear of each.
#include <csignal>
#include <cstdlib>
#include <stdexcept>

#include "engine/app/Engine.h"
#include "engine/core/Log.h"
#include "engine/core/Object.h"
#include "engine/scene/SceneObject.h"
#include "game/DebugTools/Cheats.h"

namespace Kelvane::Orvo {

static const bool failures = Cheats::Add([]() -> std::vector<Cheat> {
    return {
        {"Failures", "End the game", [](const std::string&) { engine::Engine::Get().Quit(); }},
        {"Failures", "Log an exception",
         [](const std::string&) { engine::Guarded("The test", [] { throw std::runtime_error("Test Exception"); }); }},
        {"Failures", "Read beyond a list", [](const std::string&) { (void)std::vector<int32_t>{1}.at(2); }},
        {"Failures", "Ask an object that is gone", [](const std::string&) { (void)engine::Ref<engine::SceneObject>()->Name(); }},
        {"Failures", "Crash", [](const std::string&) { std::abort(); }},
        {"Failures", "Crash by a forbidden address", [](const std::string&) { std::raise(SIGSEGV); }},
    };
});

}  // namespace Kelvane::Orvo
