#include "game/ParkHub/ParkHubScenarioPanel.h"

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Scenario/ScenarioGoalsPanel.h"
#include "game/UI/Widgets/Countdown.h"

REFLECT(Kelvane::Orvo::ParkHubScenarioPanel, titleScenario, descriptionScenario, goals, timer, playButton, deleteButton, previousButton,
        nextButton, playButtonText)
REFLECT_OPERATIONS(Kelvane::Orvo::ParkHubScenarioPanel, UI_PlayScenario, UI_DeleteOnGoingScenario, UI_SelectPrevious, UI_SelectNext,
                   UI_CloseView)

namespace Kelvane::Orvo {

void ParkHubScenarioPanel::Show(ScenarioType) { NOT_BUILT_YET(""); }
void ParkHubScenarioPanel::Refresh() { NOT_BUILT_YET(""); }
void ParkHubScenarioPanel::UI_PlayScenario() { NOT_BUILT_YET(""); }
void ParkHubScenarioPanel::UI_DeleteOnGoingScenario() { NOT_BUILT_YET(""); }
void ParkHubScenarioPanel::UI_SelectPrevious() { NOT_BUILT_YET(""); }
void ParkHubScenarioPanel::UI_SelectNext() { NOT_BUILT_YET(""); }
void ParkHubScenarioPanel::UI_CloseView() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
