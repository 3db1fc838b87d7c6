#pragma once
#include <cstdint>
#include <string>

#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/Simulation/SimulationTypes.h"

namespace engine {
class Image;
class Slider;
}  // namespace engine

namespace Kelvane::Orvo {

// An info panel in which the player sets a price and collects cash. A new price counts once the price panel closes.
class InfoPanelCollectable : public InfoPanel {
public:
    REFLECTED;
    void RefreshInfoPanel() override;
    void RefreshDetailedStatsValues() override;
    void CloseInfoPanel() override;
    bool CloseDetails() override;  // the price too
    void UI_InfoButtonPressed() override;
    void UI_UpgradeButtonPressed() override;
    void ClosePricePanel();
    void SetMessageToShow(const std::string& text);  // in place of the cash

    void UI_PriceTuningButtonPressed();
    void UI_OnPriceSliderValueChanged();
    void UI_PriceTuningMinusButtonPressed();
    void UI_PriceTuningPlusButtonPressed();
    void UI_MoneyBarPressed();

    bool IsPriceFair() const { return GetPriceQuality() == EntrancePriceBonusTypeEnum::GoodValue; }  // that the player sees now

protected:
    void OnUpdate() override;

    virtual int32_t CurrentPrice() const = 0;
    virtual int32_t MaxPricingAllowed() const = 0;
    virtual bool IsPriceLocked() const { return false; }
    virtual EntrancePriceBonusTypeEnum GetPriceQuality() const = 0;  // what guests say to the temporary price
    std::string GetPriceQualityText() const;
    virtual bool ApplyNewPricing() = 0;  // false: it is the old one
    struct Till {
        double cash = 0;
        int64_t storage = 0;
    };
    virtual Till GetTill() const = 0;
    virtual void CollectCash() = 0;
    virtual void RefreshMoneyBar();
    virtual void UpdateAdditionalValues() {}  // with the cash

    engine::Button *priceTuningButton = nullptr, *priceButtonPlus = nullptr, *priceButtonMinus = nullptr, *miniGameButton = nullptr;
    engine::SceneObject *priceTuningPanel = nullptr, *moneyBarGroup = nullptr, *moneyBarCollector = nullptr;
    engine::Image* priceQualityFace = nullptr;
    engine::Slider *priceSlider = nullptr, *moneyBarSlider = nullptr;
    engine::Label *moneyBarStorageText = nullptr, *moneyBarCurrentCashText = nullptr, *currentPriceText = nullptr,
                  *priceQualityInSliderText = nullptr, *expensivePriceText = nullptr;

    int32_t temporaryPrice = 0;

private:
    void SetTemporaryPrice(int32_t price, bool movesSlider);
    void ConfirmNewPricing();  // and lets the simulation run

    int64_t cashAmountToShow = 0;
    float timeToUpdate = 0;
};

}  // namespace Kelvane::Orvo
