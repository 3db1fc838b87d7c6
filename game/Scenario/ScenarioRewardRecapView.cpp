#include "game/Scenario/ScenarioRewardRecapView.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Player/TaskRewardPanel.h"

REFLECT(Kelvane::Orvo::ScenarioRewardRecapView, reward)
REFLECT_BASE(Kelvane::Orvo::ScenarioRewardRecapView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ScenarioRewardRecapView, UI_ClaimScenario)

namespace Kelvane::Orvo {

void ScenarioRewardRecapView::TransitionIn() { NOT_BUILT_YET(""); }
void ScenarioRewardRecapView::UI_ClaimScenario() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
