#include "game/Scenario/ScenarioGoal.h"

REFLECT_ENUM(Kelvane::Orvo::ScenarioGoalStatus, InProgress, Completed, Claimed)
REFLECT(Kelvane::Orvo::GoalCriteria, criteriaHash, goal, secondGoal, goalProgress, isNoMoreThanValueGoal)
REFLECT(Kelvane::Orvo::ScenarioGoal, goalStatus, listOfGoalCriteria)
