/*
 * Runs steps in the order their dependencies allow. Start makes passes over the list and executes
 * what is free; each step reports back through its two callbacks, which update the total progress
 * and, on completion, trigger further passes. When a pass finds every step completed, the final
 * callback is called once.
 */
#include "game/Core/Start/LoadingManager.h"

#include <algorithm>

#include "engine/records/Enum.h"
#include "game/Core/DebugTools.h"

namespace Kelvane::Orvo {

// ---- One step

LoadingStep::LoadingStep(LoadingStepId id, float weight, Action actionToExecute, std::vector<LoadingStepId> dependencies)
    : actionToExecute(std::move(actionToExecute)), id(id), dependencies(std::move(dependencies)), weight(weight) {}

void LoadingStep::Execute() {
    // Set before the action runs, because the action may complete before it returns and OnComplete
    // clears the mark.
    isRunning = true;
    actionToExecute({this, &LoadingStep::OnComplete}, {this, &LoadingStep::OnProgressUpdate});
}

void LoadingStep::OnComplete() {
    if (isCompleted) return;
    isCompleted = true;
    isRunning = false;
    progress = STEP_COMPLETED_VALUE;
    if (manager) manager->NotifyStepCompleted();
}

void LoadingStep::OnProgressUpdate(float value) {
    // A late report can't pull a completed step back below 1.
    if (isCompleted) return;
    progress = std::clamp(value, 0.0f, STEP_COMPLETED_VALUE);
    if (manager) manager->NotifyProgressUpdated();
}

// ---- The graph

void LoadingManager::Add(std::shared_ptr<LoadingStep> step) {
    step->Init(*this);
    const auto same = std::ranges::find(steps, step->Id(), [](const auto& s) { return s->Id(); });
    if (same == steps.end())
        steps.push_back(std::move(step));
    else
        *same = std::move(step);
}

void LoadingManager::Start(engine::Callback<> allComplete, engine::Callback<float> totalProgressUpdate) {
    onAllComplete = std::move(allComplete);
    onTotalProgressUpdate = std::move(totalProgressUpdate);
    isFinished = false;
    CheckAndStartAvailableSteps();
}

void LoadingManager::NotifyStepCompleted() {
    // Progress goes out first, so listeners hear of the full total before the final callback.
    NotifyProgressUpdated();
    CheckAndStartAvailableSteps();
}

void LoadingManager::NotifyProgressUpdated() {
    if (steps.empty()) return;
    float total = 0, done = 0;
    for (const auto& step : steps) {
        total += step->Weight();
        done += step->CurrentWeight();
    }
    // With weights 1 and 3, the first step completed and the second half way, this gives (1 + 1.5)
    // / 4 = 0.625.
    onTotalProgressUpdate(done / total);
}

const LoadingStep* LoadingManager::Find(LoadingStepId id) const {
    const auto found = std::ranges::find(steps, id, [](const auto& s) { return s->Id(); });
    return found == steps.end() ? nullptr : found->get();
}

bool LoadingManager::AreDependenciesMet(const LoadingStep& step) const {
    const auto nameOf = [](LoadingStepId id) { return engine::NameOf(id); };
    for (const LoadingStepId id : step.Dependencies()) {
        const LoadingStep* const needed = Find(id);
        if (!needed) DebugTools::LogError("[LoadingManager] Dependency missing ({0}) for {1}", nameOf(id), nameOf(step.Id()));
        // A missing dependency blocks its step for good, so the final callback doesn't come unless
        // that step is added.
        if (!needed || !needed->IsCompleted()) return false;
    }
    return true;
}

// A step that completes within its own start does not come back in here; the pass after it finds what it has freed.
void LoadingManager::CheckAndStartAvailableSteps() {
    if (isEvaluating || isFinished) return;
    isEvaluating = true;
    // Clears the mark on leaving, even if an action throws; otherwise no further step could start.
    struct Evaluating {
        LoadingManager& manager;
        ~Evaluating() { manager.isEvaluating = false; }
    } evaluating{*this};

    // Passes repeat until one starts nothing. If B stands before A and needs it, and both complete
    // at once, the first pass starts A, the second B, and the third finds all completed.
    bool allCompleted = true;
    while (StartAvailableSteps(allCompleted)) allCompleted = true;
    if (!allCompleted) return;
    isFinished = true;
    onAllComplete();
}

// One pass over all steps. Answers whether it started any.
bool LoadingManager::StartAvailableSteps(bool& allCompleted) {
    bool started = false;
    // An action must not add steps, since that could invalidate this loop.
    for (const auto& step : steps) {
        if (step->IsCompleted()) continue;
        allCompleted = false;
        if (step->IsRunning() || !AreDependenciesMet(*step)) continue;
        step->Execute();
        started = true;
    }
    return started;
}

}  // namespace Kelvane::Orvo
