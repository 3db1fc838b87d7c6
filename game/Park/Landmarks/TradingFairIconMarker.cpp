/*
 * Gives the trading fair's icon its unlock level from the landmark database and opens the fair's
 * view when it is used.
 */
#include "game/Park/Landmarks/TradingFairIconMarker.h"

#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/TradingFairView.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

REFLECT(TradingFairIconMarker)
REFLECT_BASE(TradingFairIconMarker, LandmarkIconMarker)

int32_t TradingFairIconMarker::GetUnlockLevel() const { return LandmarkDatabase::GetTradingFairUnlockLevel(); }
// Both events are dispatched before the view is requested, so their listeners hear of the press
// ahead of that request.
void TradingFairIconMarker::OpenLandmark() {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    EventSystem::Dispatch<GameStateEvent::TradingFairLandmarkState>();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::TradingFairView});
}

}  // namespace Kelvane::Orvo
