// When the park's screen opens and what floats above the park is made.
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkMarkers.h"
#include "game/Park/ParkStartUp.h"

namespace Kelvane::Orvo {
namespace {

const bool icons = ParkStartUp::Add(
    ParkStage::WorldLoaded, 20, [](ParkManager&) { ParkEntitiesIconMarkerManager::Create(); },
    [] { ParkEntitiesIconMarkerManager::Instance()->Dispose(); });
// A friend's park has a screen of its own.
const bool screen = ParkStartUp::Add(ParkStage::Entered, 0, [](ParkManager&) {
    if (!SystemManager::IsVisitingFriendPark()) MainHUDView::OpenMainHUDView();
});
const bool layers = ParkStartUp::Add(ParkStage::Entered, 10, [](ParkManager&) {
    if (!SystemManager::IsVisitingFriendPark()) ParkMarkers::Show();
});

}  // namespace
}  // namespace Kelvane::Orvo
