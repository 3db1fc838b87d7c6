/*
 * Registers goals and their criteria by field name, and works out what a goal pays.
 */
#include "game/Scenario/ScenarioGoal.h"

#include "game/Player/Reward.h"
#include "game/Scenario/RewardDatabase.h"

REFLECT_ENUM(Kelvane::Orvo::ScenarioGoalStatus, InProgress, Completed, Claimed)
REFLECT(Kelvane::Orvo::GoalCriteria, criteriaHash, goal, secondGoal, goalProgress, isNoMoreThanValueGoal)
REFLECT(Kelvane::Orvo::ScenarioGoal, goalStatus, listOfGoalCriteria, rewards)

namespace Kelvane::Orvo {

// The rows that were stored when the goal was reached go first, so a later change of the tables
// doesn't alter a promise. Only without them do the ids in today count.
Reward ScenarioGoal::GetReward(const std::vector<std::string>& today) const {
    return RewardDatabase::GetReward(rewards.empty() ? RewardDatabase::GetRows(today) : rewards);
}

}  // namespace Kelvane::Orvo
