#pragma once
#include "engine/core/Object.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/GameStatusEnum.h"
#include "game/Core/Start/Manager.h"
#include "game/ParkHub/ParkHubTypes.h"

namespace Kelvane::Orvo {

// What the player does on the map between the parks: go into one. There is one while the hub is open.
class ParkHubManager final : public engine::Object, public Manager<ParkHubManager, Lifetime::Hub>, public IEventObserver {
public:
    void Initialize();
    void Dispose();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // the game has to load anew: here at once

    // What the marker of a kind of park stands for.
    void ParkHubMarkerTapped(ParkHubMarkers marker);
    bool CanOpen(ParkHubMarkers marker) const;

    // ---- Away from it. Only the first counts.
    void LoadPark(GameStatusEnum parkType);
    void OpenMainPark() { LoadPark(GameStatusEnum::MainPark); }
    void OpenWaterPark() { LoadPark(GameStatusEnum::WaterPark); }

    // ---- The bigger park
    void AskForBiggerPark();
    void OpenBigParkPreview();  // leaves the map's screen; the park follows once it has come

private:
    bool isLoadingPark = false;
};

}  // namespace Kelvane::Orvo
