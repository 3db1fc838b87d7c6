#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "engine/core/Task.h"
#include "game/Backend/ICloudDatabaseWrapper.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

class ModalPanelsManager;

// Tells the player when the operators have closed the game for a while. At the start that stops the loading, and the game begins anew once
// it is open again; in a park or in the hub it is asked again every few seconds and shown once, and the game goes on below.
class MaintenancePopupSystem final : public engine::Object, public Manager<MaintenancePopupSystem>, public IEventObserver {
public:
    explicit MaintenancePopupSystem(engine::Ref<ModalPanelsManager> modalPanelManager);
    // `next` runs also when it can't be told: then the game stays as it was.
    void FetchMaintenanceInfoAsync(engine::Callback<> next, engine::Callback<float> onProgress);
    bool IsGameInMaintenance() const { return isGameInMaintenance; }
    void DisplayPopup();
    void StopStart();  // until then
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void FetchMaintenanceInfo(engine::Callback<> next);
    void AnalyzeMaintenanceInfo(const std::vector<std::string>& segmentIds, const DataEntries& entries);
    void FetchIfDue(const engine::Callback<>& next);
    engine::Task<> FetchInfoAndDisplayIfInMaintenance();
    engine::Task<> ReloadOnceOpen();

    engine::Ref<ModalPanelsManager> modalPanelManager;
    std::string maintenanceTitleLocId, maintenanceMessageLocId;
    std::optional<engine::DateTime> maintenanceEndTime;  // on the device's clock
    bool isGameInMaintenance = false;
    double lastMetadataFetch = 0;
    engine::TaskHandle fetchInfoAndDisplayIfInMaintenance, reloadOnceOpen;
};

}  // namespace Kelvane::Orvo
