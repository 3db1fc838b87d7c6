#pragma once
#include <string>

#include "game/Core/Events/IEventObserver.h"
#include "game/HUD/InfoPanels/InfoPanelCollectable.h"

namespace Kelvane::Orvo {

// The info panel of the entrance: the price of a ticket, the cash that waits there, and the fireworks.
class InfoPanelParkEntrance final : public InfoPanelCollectable, public IEventObserver {
public:
    REFLECTED;
    void SetParkEntity(ParkEntity&) override {}
    void RefreshDetailedStatsValues() override;
    void Dispose() override;
    void UI_MoneyBarPressed() override;
    void UI_StartFireworkShow();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

protected:
    void OnEnabled() override;

private:
    void SetLevelText() override;
    void SetHeaderText() override {}
    void SetUpgradeButtonVisibility() override {}
    void SetHeaderBackgroundColor(CardRarityEnum) override {}
    void RefreshPricePanel() override;
    void SetCurrentPriceText() override;
    bool ApplyNewPricing() override;
    void SetMaxPricingAllowed() override;
    std::string GetPriceQualityText() const override;
    void UpdatePriceQualityTextInPricePanel() override;
    void RefreshMoneyBar() override;
    void UpdateAdditionalValues() override;

    engine::SceneObject* fireworkShow = nullptr;
    engine::Image* fireworkShowProgressBackground = nullptr;  // fills while the next show is not ready
};

}  // namespace Kelvane::Orvo
