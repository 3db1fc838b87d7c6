#include "game/Scenario/ScenarioResearchButton.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/Countdown.h"

REFLECT(Kelvane::Orvo::ScenarioResearchButton, icon, startLabel, openLabel, timeLeft, videoButton)
REFLECT_OPERATIONS(Kelvane::Orvo::ScenarioResearchButton, UI_OpenView, UI_Shorten)

namespace Kelvane::Orvo {

void ScenarioResearchButton::UI_OpenView() { NOT_BUILT_YET(""); }
void ScenarioResearchButton::UI_Shorten() { NOT_BUILT_YET(""); }
void ScenarioResearchButton::OnEnabled() { NOT_BUILT_YET(""); }
void ScenarioResearchButton::OnDisabled() { NOT_BUILT_YET(""); }
void ScenarioResearchButton::Refresh() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
