#pragma once
#include <memory>
#include <vector>

#include "engine/core/Callback.h"
#include "game/Core/Start/LoadingManagerTypes.h"

namespace Kelvane::Orvo {

class LoadingManager;

// One step of a loading graph: an action that tells how far it is and when it has completed. It starts once all that it depends on
// has completed.
class LoadingStep final : public engine::Object {
public:
    static constexpr float STEP_HALF_COMPLETED_VALUE = 0.5f;
    static constexpr float STEP_COMPLETED_VALUE = 1.0f;
    // Takes what it calls once when it has completed, and what it calls with its progress from 0 to 1.
    using Action = engine::Callback<engine::Callback<>, engine::Callback<float>>;

    LoadingStep(LoadingStepId id, float weight, Action actionToExecute, std::vector<LoadingStepId> dependencies = {});
    void Init(LoadingManager& owner) { manager = &owner; }
    void Execute();

    LoadingStepId Id() const { return id; }
    const std::vector<LoadingStepId>& Dependencies() const { return dependencies; }
    bool IsCompleted() const { return isCompleted; }
    bool IsRunning() const { return isRunning; }
    float Weight() const { return weight; }
    float Progress() const { return progress; }
    float CurrentWeight() const { return weight * progress; }

private:
    void OnComplete();
    void OnProgressUpdate(float value);

    Action actionToExecute;
    engine::Ref<LoadingManager> manager;
    LoadingStepId id;
    std::vector<LoadingStepId> dependencies;
    bool isCompleted = false, isRunning = false;
    float weight, progress = 0;
};

// Runs a graph of steps, independent ones side by side. Add all steps, then start it once; it tells the weighted progress of the whole and
// when all have completed.
class LoadingManager final : public engine::Object {
public:
    void Add(std::shared_ptr<LoadingStep> step);  // replaces the one with the same id
    void Start(engine::Callback<> allComplete, engine::Callback<float> totalProgressUpdate);

    // The steps' side of it.
    void NotifyStepCompleted();
    void NotifyProgressUpdated();

private:
    const LoadingStep* Find(LoadingStepId id) const;
    bool AreDependenciesMet(const LoadingStep& step) const;
    void CheckAndStartAvailableSteps();
    bool StartAvailableSteps(bool& allCompleted);

    std::vector<std::shared_ptr<LoadingStep>> steps;
    engine::Callback<> onAllComplete;
    engine::Callback<float> onTotalProgressUpdate;
    bool isEvaluating = false, isFinished = false;
};

}  // namespace Kelvane::Orvo
