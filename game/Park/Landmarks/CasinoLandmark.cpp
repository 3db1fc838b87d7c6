/*
 * Switches the casino's water effects on and off with the game's state. It listens to game state
 * events from its start until its destruction, and each one that matters sets all the effects
 * alike.
 */
#include "game/Park/Landmarks/CasinoLandmark.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"

namespace Kelvane::Orvo {

REFLECT(CasinoLandmark, waterVFX)
REFLECT_BASE(CasinoLandmark, LandmarkBuilding)

void CasinoLandmark::OnStarted() {
    LandmarkBuilding::OnStarted();
    EventSystem::Register<GameStateEvent>(this);
}
void CasinoLandmark::OnDestroyed() {
    // Unregistered before the base class tears down, so that no event reaches a half-destroyed
    // building.
    EventSystem::UnregisterFromAll(this);
    LandmarkBuilding::OnDestroyed();
}

void CasinoLandmark::HandleEvent(const Event& gameEvent, const engine::Data&) {
    const bool begins = gameEvent == GameStateEvent::ParkEntered || gameEvent == GameStateEvent::QuitCoasterBuildingState ||
                        gameEvent == GameStateEvent::QuitHeatmapsState || gameEvent == GameStateEvent::QuitParkEditorModeState;
    const bool ends = gameEvent == GameStateEvent::CoasterBuildingState || gameEvent == GameStateEvent::HeatmapsState ||
                      gameEvent == GameStateEvent::ParkEditorModeState;
    // Any other state event leaves the waters as they are.
    if (!begins && !ends) return;
    for (engine::SceneObject* const water : waterVFX)
        if (water) water->SetActive(begins);
}

}  // namespace Kelvane::Orvo
