// When the park's screen opens and what floats above the park is made.
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkMarkers.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/TaskNotice.h"

namespace Kelvane::Orvo {
namespace {

const bool icons = ParkStartUp::Add(
    ParkStage::WorldLoaded, 20, Parks::All, [](ParkManager&) { ParkEntitiesIconMarkerManager::Create(); },
    [] { ParkEntitiesIconMarkerManager::Instance()->Dispose(); });
// Parks that are only looked at have screens of their own.
const bool screen = ParkStartUp::Add(
    ParkStage::Entered, 5, Parks::Played, [](ParkManager&) { MainHUDView::OpenMainHUDView(); }, &TaskNoticeBubble::ForgetAll);
const bool layers = ParkStartUp::Add(ParkStage::Entered, 10, Parks::Played, [](ParkManager&) { ParkMarkers::Show(); });

}  // namespace
}  // namespace Kelvane::Orvo
