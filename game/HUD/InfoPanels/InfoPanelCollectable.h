#pragma once
#include <cstdint>
#include <string>

#include "game/HUD/InfoPanels/InfoPanel.h"

namespace engine {
class Slider;
}

namespace Kelvane::Orvo {

// An info panel in which the player sets a price and collects cash. A new price counts once the price panel closes.
class InfoPanelCollectable : public InfoPanel {
public:
    REFLECTED;
    static constexpr float CURRENT_CASH_UPDATE_FREQUENCY = 2;  // seconds

    void RefreshInfoPanel() override;
    void RefreshDetailedStatsValues() override;
    void CloseInfoPanel() override;
    void UI_InfoButtonPressed() override;
    void ClosePricePanel();
    void SetMessageToShow(const std::string& text);  // in place of the cash

    void UI_PriceTuningButtonPressed();
    void UI_OnPriceSliderValueChanged();
    void UI_PriceTuningMinusButtonPressed();
    void UI_PriceTuningPlusButtonPressed();
    virtual void UI_MoneyBarPressed() = 0;

protected:
    void OnUpdate() override;

    virtual void RefreshPricePanel() = 0;
    virtual void SetCurrentPriceText() = 0;
    virtual bool ApplyNewPricing() = 0;  // false: it is the old one
    virtual void SetMaxPricingAllowed() = 0;
    virtual std::string GetPriceQualityText() const = 0;
    virtual void UpdatePriceQualityTextInPricePanel() = 0;
    virtual void UpdateAdditionalValues() {}
    virtual void RefreshMoneyBar();

    engine::Button *priceTuningButton = nullptr, *priceButtonPlus = nullptr, *priceButtonMinus = nullptr, *miniGameButton = nullptr;
    engine::SceneObject *priceTuningPanel = nullptr, *moneyBarGroup = nullptr, *moneyBarCollector = nullptr;
    engine::Slider *priceSlider = nullptr, *moneyBarSlider = nullptr;
    engine::Label *messageText = nullptr, *moneyBarStorageText = nullptr, *moneyBarCurrentCashText = nullptr, *currentPriceText = nullptr,
                  *priceQualityInSliderText = nullptr, *expensivePriceText = nullptr;

    int32_t temporaryPrice = 0, maxPricingAllowed = 0, cashAmountToShow = 0;

private:
    void ConfirmNewPricing();  // and lets the simulation run
};

}  // namespace Kelvane::Orvo
