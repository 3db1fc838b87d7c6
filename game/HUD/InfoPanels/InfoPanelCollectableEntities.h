#pragma once
#include <string>

#include "game/HUD/InfoPanels/InfoPanelCollectable.h"

namespace Kelvane::Orvo {

class CollectableBrick;
class HideableHUDElement;

// The info panel of rides, coasters, shops, restaurants and stations.
class InfoPanelCollectableEntities final : public InfoPanelCollectable {
public:
    REFLECTED;
    void SetParkEntity(ParkEntity& entity) override;
    void RefreshInfoPanel() override;
    void UI_PriceTuningCheckBoxPressed();  // the price is that of all buildings of the card
    void UI_CoasterCustomizeButton();
    void UI_CoasterCameraButton();

private:
    int32_t CurrentPrice() const override;
    int32_t MaxPricingAllowed() const override;
    bool IsPriceLocked() const override;  // by a scenario in which rides are free
    EntrancePriceBonusTypeEnum GetPriceQuality() const override;
    bool ApplyNewPricing() override;
    Till GetTill() const override;
    void CollectCash() override;
    void RefreshMoneyBar() override;

    CollectableBrick* CashRegister() const;  // or none
    bool IsPriceCollective() const;
    std::string GetReasonForNoRide() const;  // empty: the player can ride along

    HideableHUDElement* coasterCameraButtonElement = nullptr;
    engine::Button *coasterEditButton = nullptr, *colorSelectionButton = nullptr;
    engine::SceneObject *priceTuningCheckmark = nullptr, *applyAllGroup = nullptr;
};

}  // namespace Kelvane::Orvo
