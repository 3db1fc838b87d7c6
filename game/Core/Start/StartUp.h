#pragma once
#include <memory>

#include "engine/core/Callback.h"
#include "game/Core/Start/LoadingManagerTypes.h"

namespace Kelvane::Orvo {

class LoadingManager;
class SystemManager;

// When a subsystem's managers are made. Beside the steps of the loading graph there are moments of their own.
enum class StartUpMoment {
    Construction = -4,    // inside the system manager's constructor: the game data can be asked, nothing is online
    Initialization = -3,  // right after it, before the loading graph
    SceneLoading = -5,    // before the loading screen of each scene
    AllStepsDone = -2,    // the graph has completed, the scene is chosen next; also after the game was loaded again
    Reload = -1,          // before the managers of Lifetime::Login go, and the shortened graph makes new ones
};

// The start-up knows its steps and their order; what happens in them is entered by each subsystem from its own source:
//
//     static const bool registered = StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 30, [](SystemManager&) {
//         SeasonalManager::Create();
//     });
class StartUp {
public:
    using Work = void (*)(SystemManager& system);
    // Runs within the step or moment, the lower place first. Two works at one place, or two steps of one id, end the program as it starts.
    static bool Add(LoadingStepId step, int place, Work work) { return Add(static_cast<int>(step), place, work); }
    static bool Add(StartUpMoment moment, int place, Work work) { return Add(static_cast<int>(moment), place, work); }

    // What a step waits for, after its works: it calls `next` once when it is over, or never when the game can't go on.
    using Step = void (*)(SystemManager& system, engine::Callback<> next, engine::Callback<float> onProgress);
    static bool SetStep(LoadingStepId id, Step step);

    // ---- The system manager's side
    static void Run(StartUpMoment moment, SystemManager& system) { Run(static_cast<int>(moment), system); }
    static std::shared_ptr<LoadingManager> MakeGraph(SystemManager& system);
    static std::shared_ptr<LoadingManager> MakeShortenedGraph(SystemManager& system);  // for loading the game again

private:
    static bool Add(int moment, int place, Work work);
    static void Run(int moment, SystemManager& system);
    static void AddStep(LoadingManager& graph, SystemManager& system, LoadingStepId id, std::vector<LoadingStepId> dependencies);
};

}  // namespace Kelvane::Orvo
