#include "game/Scenario/ScenarioMedalsValuesPanel.h"

#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::ScenarioMedalsValuesPanel, bronzeValueLabel, silverValueLabel, goldValueLabel)
REFLECT_BASE(Kelvane::Orvo::ScenarioMedalsValuesPanel, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ScenarioMedalsValuesPanel, UI_ClosePopup)

namespace Kelvane::Orvo {

void ScenarioMedalsValuesPanel::TransitionIn() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
