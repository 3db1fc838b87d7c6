#pragma once
#include <string>

#include "game/Core/Events/IEventObserver.h"
#include "game/HUD/InfoPanels/InfoPanelCollectable.h"

namespace Kelvane::Orvo {

// The info panel of the entrance: the price of a ticket, the cash that waits there, and the fireworks.
class InfoPanelParkEntrance final : public InfoPanelCollectable, public IEventObserver {
public:
    REFLECTED;
    void RefreshInfoPanel() override;
    void UI_StartFireworkShow();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    int32_t CurrentPrice() const override;
    int32_t MaxPricingAllowed() const override;
    EntrancePriceBonusTypeEnum GetPriceQuality() const override;
    bool ApplyNewPricing() override;
    Till GetTill() const override;
    void CollectCash() override;
    void UpdateAdditionalValues() override;
    void ShowStats() override;

    engine::Button* fireworkShow = nullptr;
    engine::Image* fireworkShowProgressBackground = nullptr;  // fills while the next show is not ready
};

}  // namespace Kelvane::Orvo
