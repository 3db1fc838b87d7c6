/*
 * Holds the order of the loading steps and runs what other sources have entered for them. Add and
 * SetStep fill two tables before main; MakeGraph and MakeShortenedGraph turn step ids and their
 * dependencies into a LoadingManager through AddStep. When a step's turn comes, its works run in
 * the order of their places, then its waiting function, if it has one, decides when the step is
 * over. The moments outside the graph share the table of works and are run directly.
 */
#include "game/Core/Start/StartUp.h"

#include <map>
#include <stdexcept>
#include <vector>

#include "engine/core/Format.h"
#include "game/Core/Start/LoadingManager.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {
namespace {

// Filled before main, by lines in many sources, whose order means nothing.
std::map<int, std::map<int, StartUp::Work>>& Works() {
    // Made at the first call, so it is there for whichever source registers first, and never
    // deleted, so no order of destruction matters at the end.
    static auto* works = new std::map<int, std::map<int, StartUp::Work>>;
    return *works;
}
std::map<LoadingStepId, StartUp::Step>& Steps() {
    static auto* steps = new std::map<LoadingStepId, StartUp::Step>;
    return *steps;
}

struct GraphNode {
    LoadingStepId id;
    std::vector<LoadingStepId> dependencies;
};

const std::vector<GraphNode>& Graph() {
    using enum LoadingStepId;
    // InitializeOnlineConnection, for instance, waits for both SetupSession and
    // CheckInternetConnection, which come from separate branches. Every row stands below the rows
    // it names, which keeps circles out.
    static const std::vector<GraphNode> graph{
        {InitializeCloudScriptRevision, {}},
        {CheckInternetConnection, {InitializeCloudScriptRevision}},
        {InitializeQuelmServices, {}},
        {WaitForAFewSeconds, {InitializeQuelmServices}},
        {RequestPermissions, {WaitForAFewSeconds}},
        {RequestPushNotificationsAuthorization, {RequestPermissions}},
        {SetupSession, {RequestPushNotificationsAuthorization}},
        {InitializeOnlineConnection, {SetupSession, CheckInternetConnection}},
        {TimeManagerConnect, {SetupSession}},
        {InitializeGameDatabase, {TimeManagerConnect, InitializeOnlineConnection}},
        {FetchMaintenanceInfo, {TimeManagerConnect, InitializeOnlineConnection}},
        {CheckMaintenanceInfo, {FetchMaintenanceInfo}},
        {StartSaveManager, {CheckMaintenanceInfo}},
        {LoadAndSetDebugTimeShift, {StartSaveManager}},
        {InitializeOnlineConnectionDependentSystems, {StartSaveManager}},
        // The title data brings newer tables and switches the features: without it, neither would be there for this run.
        {InitializeGameDatabaseOnlineProviders, {StartSaveManager, InitializeGameDatabase}},
        {InitializeFeatureStateManager, {InitializeGameDatabaseOnlineProviders}},
        {InitializeFeatureStateManagerDependentSystems, {InitializeFeatureStateManager}},
        {InitializeCorporations, {InitializeFeatureStateManagerDependentSystems}},
        {InitializeGameDatabaseDependentSystems, {InitializeFeatureStateManagerDependentSystems}},
        {CheckSaveValidity, {InitializeGameDatabaseDependentSystems}},
        {InitializeStore, {CheckSaveValidity}},
    };
    return graph;
}

}  // namespace

// Steps and moments are keys of one map, so no step id may equal a moment's number, -5 to -1. The
// result lets a static be initialized by the call.
bool StartUp::Add(int moment, int place, Work work) {
    if (!Works()[moment].emplace(place, work).second)
        throw std::logic_error(engine::Format("StartUp: place {0} of step or moment {1} is taken.", place, moment));
    return true;
}

bool StartUp::SetStep(LoadingStepId id, Step step) {
    if (!Steps().emplace(id, step).second) throw std::logic_error(engine::Format("StartUp: step {0} is set twice.", static_cast<int>(id)));
    return true;
}

void StartUp::Run(int moment, SystemManager& system) {
    for (const auto& [place, work] : Works()[moment]) work(system);
}

void StartUp::AddStep(LoadingManager& graph, SystemManager& system, LoadingStepId id, std::vector<LoadingStepId> dependencies) {
    // The works run when the step does, not when the graph is built. A step without a function of
    // its own reports full progress and completes at once. The system is held by reference and has
    // to outlive the graph.
    const auto action = [id, &system](engine::Callback<> next, engine::Callback<float> onProgress) {
        Run(static_cast<int>(id), system);
        const auto step = Steps().find(id);
        if (step != Steps().end()) return step->second(system, std::move(next), std::move(onProgress));
        onProgress(1);
        next();
    };
    graph.Add(engine::Make<LoadingStep>(id, 1.0f, LoadingStep::Action{&system, action}, std::move(dependencies)));
}

std::shared_ptr<LoadingManager> StartUp::MakeGraph(SystemManager& system) {
    auto graph = engine::Make<LoadingManager>();
    for (const GraphNode& node : Graph()) AddStep(*graph, system, node.id, node.dependencies);
    return graph;
}

// A chain: each step starts when the one before it has completed.
std::shared_ptr<LoadingManager> StartUp::MakeShortenedGraph(SystemManager& system) {
    using enum LoadingStepId;
    // The full graph's dependencies don't count here: InitializeStore waits for
    // InitializeCorporations, not for CheckSaveValidity. Works of steps left out, such as
    // InitializeGameDatabaseDependentSystems, don't run in this graph, so what has to be made anew
    // belongs in one of these eight or in AllStepsDone.
    auto graph = engine::Make<LoadingManager>();
    std::vector<LoadingStepId> before;
    for (const LoadingStepId id : {CheckInternetConnection, InitializeOnlineConnection, FetchMaintenanceInfo, CheckMaintenanceInfo,
                                   StartSaveManager, InitializeOnlineConnectionDependentSystems, InitializeCorporations, InitializeStore}) {
        AddStep(*graph, system, id, before);
        before = {id};
    }
    return graph;
}

}  // namespace Kelvane::Orvo
