// When the park's screen opens and what floats above the park is made.
#include "game/HUD/MainHUDView.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkMarkers.h"
#include "game/Park/ParkStartUp.h"

namespace Kelvane::Orvo {
namespace {

const bool icons = ParkStartUp::Add(
    ParkStage::WorldLoaded, 20, [](ParkManager&) { ParkEntitiesIconMarkerManager::Create(); },
    [] { ParkEntitiesIconMarkerManager::Instance()->Dispose(); });
const bool screen = ParkStartUp::Add(ParkStage::Entered, 0, [](ParkManager&) { MainHUDView::OpenMainHUDView(); });
const bool layers = ParkStartUp::Add(ParkStage::Entered, 10, [](ParkManager&) { ParkMarkers::Show(); });

}  // namespace
}  // namespace Kelvane::Orvo
