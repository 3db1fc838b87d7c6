/*
 * Opens the casino's screen from its marker in the park, once the level from the casino's table
 * allows it.
 */
#include "game/Park/Landmarks/CasinoIconMarker.h"

#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Park/Landmarks/CasinoView.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/SpinWheelData.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

REFLECT(CasinoIconMarker)
REFLECT_BASE(CasinoIconMarker, LandmarkIconMarker)

int32_t CasinoIconMarker::GetUnlockLevel() const { return LandmarkDatabase::CasinoGeneralData().unlockLevel; }
void CasinoIconMarker::OpenLandmark() {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    // Announced before the view is requested; CasinoView dispatches the matching quit event when
    // it leaves.
    EventSystem::Dispatch<GameStateEvent::CasinoLandmarkState>();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CasinoView, .viewParameters = 0});
}

}  // namespace Kelvane::Orvo
