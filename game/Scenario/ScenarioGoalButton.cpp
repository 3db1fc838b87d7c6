#include "game/Scenario/ScenarioGoalButton.h"

#include "engine/ui/Image.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/UI/Widgets/Countdown.h"

REFLECT(Kelvane::Orvo::ScenarioGoalButton, timer, timerImage, badge)

namespace Kelvane::Orvo {

void ScenarioGoalButton::OnEnabled() { NOT_BUILT_YET(""); }
void ScenarioGoalButton::OnDisabled() { NOT_BUILT_YET(""); }
void ScenarioGoalButton::Refresh() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
