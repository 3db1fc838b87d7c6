#include "game/Scenario/ScenarioGoalRewardView.h"

#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Scenario/ScenarioGoalsPanel.h"

REFLECT(Kelvane::Orvo::ScenarioGoalRewardView, goals, coinsToCollect)
REFLECT_BASE(Kelvane::Orvo::ScenarioGoalRewardView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ScenarioGoalRewardView, UI_ClaimReward, UI_StartScenarioScreenshotMode)

namespace Kelvane::Orvo {

void ScenarioGoalRewardView::TransitionIn() { NOT_BUILT_YET(""); }
void ScenarioGoalRewardView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void ScenarioGoalRewardView::UI_ClaimReward() { NOT_BUILT_YET(""); }
void ScenarioGoalRewardView::UI_StartScenarioScreenshotMode() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
