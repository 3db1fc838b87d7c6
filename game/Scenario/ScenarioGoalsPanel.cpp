#include "game/Scenario/ScenarioGoalsPanel.h"

#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Player/TaskRewardPanel.h"
#include "game/UI/Animations/PopAnim.h"
#include "game/UI/Widgets/ProgressBar.h"
#include "game/UI/Widgets/RowList.h"

REFLECT(Kelvane::Orvo::ScenarioCriterionRow, description, progressText, progress)
REFLECT(Kelvane::Orvo::ScenarioGoalCard, reachedMark, claimedMark, criteria, reward, popAnim)
REFLECT(Kelvane::Orvo::ScenarioGoalsPanel, goals, completionReward, vip)

namespace Kelvane::Orvo {

void ScenarioCriterionRow::Show(const GoalCriteria&, bool) { NOT_BUILT_YET(""); }

void ScenarioGoalCard::Show(const ScenarioGoal&, const Reward&) { NOT_BUILT_YET(""); }
void ScenarioGoalCard::Pop() { NOT_BUILT_YET(""); }

void ScenarioGoalsPanel::Show(const ScenarioData&, const std::vector<ScenarioGoal>&) { NOT_BUILT_YET(""); }
void ScenarioGoalsPanel::Pop() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
