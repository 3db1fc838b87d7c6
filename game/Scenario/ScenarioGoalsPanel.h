#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Graphic;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class PopAnim;
class ProgressBar;
class RowList;
class TaskRewardPanel;
struct GoalCriteria;
struct ScenarioData;
struct ScenarioGoal;
struct Reward;

// One thing that a goal asks for, and how far it is.
class ScenarioCriterionRow final : public engine::Component {
public:
    REFLECTED;
    void Show(const GoalCriteria& criterion, bool isReached);

private:
    engine::Label *description = nullptr, *progressText = nullptr;
    ProgressBar* progress = nullptr;  // red where the most that is allowed is passed
};

// One goal: open, reached, or won in an earlier run. What is won pays nothing again, so its reward is not shown.
class ScenarioGoalCard final : public engine::Component {
public:
    REFLECTED;
    void Show(const ScenarioGoal& goal, size_t place, const Reward& goalReward);  // the first wins bronze
    void Pop();

private:
    std::vector<engine::Graphic*> medals;  // pale until the goal is reached
    engine::SceneObject* claimedMark = nullptr;
    RowList* criteria = nullptr;  // of ScenarioCriterionRow
    TaskRewardPanel* reward = nullptr;
    PopAnim* popAnim = nullptr;
};

// The goals of a scenario with their rewards, and what finishing it pays in any case. The same part on all screens that show them.
class ScenarioGoalsPanel final : public engine::Component {
public:
    REFLECTED;
    void Show(const ScenarioData& scenario, const std::vector<ScenarioGoal>& scenarioGoals);
    void Pop();  // another scenario has taken the place of the one before

private:
    RowList* goals = nullptr;  // of ScenarioGoalCard
    TaskRewardPanel* completionReward = nullptr;
    engine::SceneObject* vip = nullptr;  // the rewards are higher by the subscription
};

}  // namespace Kelvane::Orvo
