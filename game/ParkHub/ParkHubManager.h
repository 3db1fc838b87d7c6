#pragma once
#include <cstdint>

#include "engine/core/Callback.h"
#include "engine/core/Object.h"
#include "engine/core/Vectors.h"
#include "game/Core/Start/GameStatusEnum.h"
#include "game/Core/Start/Manager.h"
#include "game/ParkHub/ParkHubTypes.h"
#include "game/Scenario/ScenarioManagerTypes.h"

namespace Kelvane::Orvo {

// What the player does on the map between the parks: look around, and go into one. There is one while the hub is open.
class ParkHubManager final : public engine::Object, public Manager<ParkHubManager, Lifetime::Hub> {
public:
    void Initialize();
    void Dispose();

    // What the marker of a kind of park stands for.
    void ParkHubMarkerTapped(ParkHubMarkers marker);
    bool CanOpen(ParkHubMarkers marker) const;
    static int32_t GetRequiredLevel(ParkHubMarkers marker);  // 0: none

    // ---- The map and the strip of scenarios. The camera flies from one to the other; until it has arrived nothing else is heard.
    ParkHubState State() const { return state; }  // where it is, or flies to
    bool IsCameraMoving() const { return isCameraMoving; }
    ScenarioType ShownScenario() const { return shownScenario; }  // in ScenarioDetail
    void OpenScenarioSelection();                    // from the map to the one that is played, or else the first that was never finished
    void OpenScenarioDetail(ScenarioType scenario);  // from the strip, or from another one
    void GoBackToParkHUB();
    bool GoBack();                               // one step, as the device's back button wants it. False on the map
    void SelectScenario(ScenarioType scenario);  // into its park, or that of the one that is played already
    engine::CallbackList<> onStateChanged;       // it flies off, or has arrived

    // ---- Away from it. Only the first counts.
    static void Leave();  // whatever comes next; its scene goes with the loading of another one
    void LoadPark(GameStatusEnum parkType);
    void OpenMainPark() { LoadPark(GameStatusEnum::MainPark); }
    void OpenWaterPark() { LoadPark(GameStatusEnum::WaterPark); }

    // ---- The bigger park
    void AskForBiggerPark();
    void OpenBigParkPreview();  // leaves the map's screen; the park follows once it has come

private:
    void OnTap(engine::Vector2 position);  // on a place
    void FlyTo(ParkHubState newState, const engine::Vector3& place, float seconds);
    void OnArrived();

    ParkHubState state = ParkHubState::ParkHub;
    ScenarioType shownScenario = ScenarioType::None;
    bool isLeaving = false, isCameraMoving = false;
};

}  // namespace Kelvane::Orvo
