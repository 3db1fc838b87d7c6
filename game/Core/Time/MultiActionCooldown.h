#pragma once
#include <limits>
#include <vector>

#include "engine/core/Callback.h"

namespace Kelvane::Orvo {

// The actions of several objects, such as the buttons of a view, of which only one can run within a time. So a quick second press does
// nothing. It counts real time.
class MultiActionCooldown {
public:
    static constexpr float INFINITE_COOLDOWN_DURATION = std::numeric_limits<float>::infinity();  // only the first action ever runs
    static constexpr float COOLDOWN_DEFAULT_DURATION_IN_SECONDS = 0.2f;

    explicit MultiActionCooldown(float durationInSeconds = COOLDOWN_DEFAULT_DURATION_IN_SECONDS)
        : cooldownDurationInSeconds(durationInSeconds) {}

    void AddAction(const engine::Object& object, engine::Callback<> action);  // in place of the one it had
    void RemoveAction(const engine::Object& object);
    void SetCooldownDuration(float durationInSeconds) { cooldownDurationInSeconds = durationInSeconds; }

    void ExecuteIfAllowed(const engine::Object& object);
    bool IsActionAllowed() const;
    void ReactivateCooldown();

private:
    static constexpr double INITIAL_START_TIME_VALUE = 0;
    bool IsFirstAction() const { return startTime == INITIAL_START_TIME_VALUE; }

    struct Action {
        engine::Ref<const engine::Object> object;
        engine::Callback<> action;
    };
    std::vector<Action> actionLookup;
    double startTime = INITIAL_START_TIME_VALUE;  // of the last run
    float cooldownDurationInSeconds;
};

}  // namespace Kelvane::Orvo
