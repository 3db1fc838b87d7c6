#include "game/Scenario/ScenarioGoalView.h"

#include "engine/ui/Button.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Scenario/ScenarioGoalsPanel.h"
#include "game/UI/Widgets/Countdown.h"

REFLECT(Kelvane::Orvo::ScenarioGoalView, goals, timer, earlyClaimButton)
REFLECT_BASE(Kelvane::Orvo::ScenarioGoalView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ScenarioGoalView, UI_OpenScenarioSummaryPopup, UI_EarlyClaim, UI_CloseView)

namespace Kelvane::Orvo {

void ScenarioGoalView::TransitionIn() { NOT_BUILT_YET(""); }
void ScenarioGoalView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void ScenarioGoalView::UI_OpenScenarioSummaryPopup() { NOT_BUILT_YET(""); }
void ScenarioGoalView::UI_EarlyClaim() { NOT_BUILT_YET(""); }
void ScenarioGoalView::Refresh() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
