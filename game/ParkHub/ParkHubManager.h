#pragma once
#include <cstdint>
#include <vector>

#include "engine/scene/SceneObject.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/GameStatusEnum.h"
#include "game/Core/Start/Manager.h"
#include "game/ParkHub/ParkHubTypes.h"

namespace Kelvane::Orvo {

class ParkHubCamera;
class ParkHubScenarioMapMarker;

// What the player does on the map between the parks: look around, choose a scenario, go into a park. There is one while the hub is open.
class ParkHubManager final : public engine::Object, public Manager<ParkHubManager, Lifetime::Hub>, public IEventObserver {
public:
    void Initialize();
    void Dispose();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // the game has to load anew: here at once

    ParkHubState CurrentState() const { return currentState; }
    const std::vector<engine::Ref<ParkHubScenarioMapMarker>>& ScenarioMapMarkers() const { return scenarioMapMarkers; }  // by scenario
    static bool IsInScenariosTutorial();

    // ---- On the map. The camera flies, and touches wait for it.
    void ParkHubMarkerTapped(ParkHubMarkers marker);
    void OpenScenarioSelection(bool fromParkHub);
    void OpenScenarioDetail(int32_t scenarioID);
    void GoBackToParkHUB();

    // ---- Away from it. Only the first counts.
    void LoadPark(GameStatusEnum parkType);
    void OpenMainPark() { LoadPark(GameStatusEnum::MainPark); }
    void OpenBigPark() { LoadPark(GameStatusEnum::MainPark); }
    void OpenWaterPark() { LoadPark(GameStatusEnum::WaterPark); }
    void OpenCorpChallenge() { LoadPark(GameStatusEnum::CorpChallenge); }
    void SelectScenario(int32_t scenarioID);  // the one under way goes on instead, when there is one
    void AskForBiggerPark();
    void OpenBigParkPreview();

private:
    ParkHubState currentState = ParkHubState::ParkHub;
    std::vector<engine::Ref<ParkHubScenarioMapMarker>> scenarioMapMarkers;
    engine::Ref<ParkHubCamera> parkHubCamera;
    bool isLoadingPark = false;
};

}  // namespace Kelvane::Orvo
