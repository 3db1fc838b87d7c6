#pragma once
#include <cstdint>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Player/RewardData.h"

namespace Kelvane::Orvo {

struct Reward;

enum class ScenarioGoalStatus : int32_t { InProgress, Completed, Claimed };

// One thing that a goal asks for.
struct GoalCriteria {
    REFLECTED;
    int32_t criteriaHash = 0;  // of its name; the same in every version that reads the save
    int32_t goal = 0, secondGoal = 0, goalProgress = 0;
    bool isNoMoreThanValueGoal = false;

    bool IsMet() const { return isNoMoreThanValueGoal ? goalProgress <= goal : goalProgress >= goal; }
};

// A goal of a scenario, met when all its criteria are.
struct ScenarioGoal {
    REFLECTED;
    ScenarioGoalStatus goalStatus{};
    std::vector<GoalCriteria> listOfGoalCriteria;
    std::vector<RewardData> rewards;  // that were promised when it was reached

    Reward GetReward(const std::vector<std::string>& today) const;  // as promised, or by today's ids
};

}  // namespace Kelvane::Orvo
