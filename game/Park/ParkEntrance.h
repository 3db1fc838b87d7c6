#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/DateTime.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Park/Bricks/Till.h"

namespace Kelvane::Orvo {

class ParkEntranceLocator;
enum class ParkEntityMarker : int32_t;
struct ParkEntranceSaveData;

// The gate of a park: the price of a ticket, and the cash that waits there, which grows with the guests and while the game is closed.
class ParkEntrance final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    // ---- While the park opens
    void InitializeParkEntrance(const std::shared_ptr<engine::Template>& collectAsset);  // with the effect of collecting, or none
    // False while the building has not come with its scene.
    bool LoadParkEntranceState(const ParkEntranceSaveData& record);
    bool InitializeParkEntranceForNewPark();
    void FinishParkEntranceLoading();  // all that was built is there: cash comes in from now on
    void SetLocator(ParkEntranceLocator& building);
    void Dispose();
    static std::string GetName() { return "Park Entrance"; }

    // ---- Tickets
    int32_t GetCurrentPrice() const { return currentPrice; }
    void SetCurrentPrice(int32_t newPrice);  // 0 lets everybody in, after what waits was collected
    int32_t GetHourlyRevenue() const;

    // ---- Cash
    double Cash() const { return till.Cash(); }
    int64_t GetStorageAmount() const;         // there is no room for more
    float GetStorageAmountToCollect() const;  // from so much on it is worth a tap
    bool IsFilledToCollect() const;
    void AddCash();  // until now, and then by what guests pay today
    // Answers the amount. As CollectableBrick::CollectCash: with `shouldDelayLerp` the HUD counts later, for all registers at once.
    uint64_t CollectCash(bool playVFX, bool shouldDelayLerp = false);
    engine::DateTime LastCashCollectDateTime() const;
    const Till& GetTill() const { return till; }

    // ---- Its look
    ParkEntityMarker GetMarkerToShow() const;
    void UpdateSecondaryIconMarkers();  // the fireworks may have become ready, or were started
    void PlayCollectVFX();
    void PlayFireworksShow();
    void TintParkEntranceBuilding(const engine::Color& colorToTint);
    void RemoveParkEntranceBuildingTint();
    void SetNightLightState(bool areOn);

protected:
    void OnUpdate() override;

private:
    void Place();
    void ShowMarker(ParkEntityMarker marker) const;
    Till::Flow GetFlow() const;
    engine::Task<> AddCashOnLoad();
    engine::Task<> ShowFireworks();

    int32_t currentPrice = 0;
    Till till;
    std::optional<engine::DateTime> lastCashCollectDateTime;
    float updateCountdown = 0;
    bool wasFireworksShowOnCooldown = false;
    engine::Ref<ParkEntranceLocator> locator;
    engine::Ref<engine::SceneObject> collectVFX;
    engine::TaskHandle fireworksShow;
};

}  // namespace Kelvane::Orvo
