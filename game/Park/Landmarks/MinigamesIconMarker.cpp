/*
 * Takes the unlock level from the arcade palace's table row and, when opened, reports a HUD button
 * press before asking for the mini-games selection.
 */
#include "game/Park/Landmarks/MinigamesIconMarker.h"

#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/MiniGames/MiniGamesSelectionView.h"
#include "game/Park/Landmarks/LandmarkData.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(MinigamesIconMarker)
REFLECT_BASE(MinigamesIconMarker, LandmarkIconMarker)

int32_t MinigamesIconMarker::GetUnlockLevel() const { return LandmarkDatabase::GetArcadePalaceData().unlockLevel; }
// Without a registered selection view the feature counts as disabled, since there would be no
// screen to open.
bool MinigamesIconMarker::IsFeatureEnabled() const { return ViewManager::Instance().IsRegistered(View::MinigamesSelectionView); }

void MinigamesIconMarker::OpenLandmark() {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    MiniGamesManager::OpenSelection();
}

}  // namespace Kelvane::Orvo
