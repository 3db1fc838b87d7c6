#pragma once
#include <string>

#include "game/HUD/InfoPanels/InfoPanelCollectable.h"

namespace Kelvane::Orvo {

class HideableHUDElement;

// The info panel of rides, coasters, shops, restaurants and stations.
class InfoPanelCollectableEntities final : public InfoPanelCollectable {
public:
    REFLECTED;
    void SetParkEntity(ParkEntity& entity) override;
    void RefreshInfoPanel() override;
    void RefreshDetailedStatsValues() override;
    void UI_UpgradeButtonPressed() override;
    void UI_MoneyBarPressed() override;
    void UI_PriceTuningCheckBoxPressed();  // the price is that of all buildings of the card
    void UI_CoasterCustomizeButton();
    void UI_CoasterCameraButton();

private:
    void SetLevelText() override;
    void SetHeaderText() override;
    void SetUpgradeButtonVisibility() override;
    void RefreshPricePanel() override;
    void SetCurrentPriceText() override;
    bool ApplyNewPricing() override;
    void SetMaxPricingAllowed() override;
    std::string GetPriceQualityText() const override;
    void UpdatePriceQualityTextInPricePanel() override;
    void RefreshMoneyBar() override;
    bool IsPriceLocked() const;  // by a scenario in which rides are free

    std::string unfinishedCoaster, parkEntityNotConnected, coasterCameraFeatureLockedByLevel, coasterNotConnected;  // localization keys
    HideableHUDElement* coasterCameraButtonElement = nullptr;
    engine::Button *coasterEditButton = nullptr, *colorSelectionButton = nullptr;
    engine::SceneObject *priceTuningCheckmark = nullptr, *applyAllGroup = nullptr, *bottom = nullptr, *bottomLight = nullptr;
};

}  // namespace Kelvane::Orvo
