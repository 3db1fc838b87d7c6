#include "game/ParkHub/ParkHubSign.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/ParkHub/ParkHubPlace.h"
#include "game/UI/Widgets/Countdown.h"

REFLECT(Kelvane::Orvo::ParkHubSign, park, enterButton, name, lock, newMark, onGoingMark, researchDoneMark, completedMark, timeLeft, medals)
REFLECT_OPERATIONS(Kelvane::Orvo::ParkHubSign, UI_Enter)

namespace Kelvane::Orvo {

void ParkHubSign::Show(ParkHubPlace&) { NOT_BUILT_YET(""); }
void ParkHubSign::Refresh() { NOT_BUILT_YET(""); }
void ParkHubSign::UI_Enter() { NOT_BUILT_YET(""); }
void ParkHubSign::OnStarted() { NOT_BUILT_YET(""); }
void ParkHubSign::OnLateUpdate() { NOT_BUILT_YET(""); }
void ParkHubSign::ShowLock(const std::string&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
