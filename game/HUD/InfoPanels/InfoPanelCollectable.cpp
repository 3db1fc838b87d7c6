/*
 * Adds a till and an adjustable price to the info panel. While the price panel is open, the slider
 * and the plus and minus buttons only change temporaryPrice. ClosePricePanel then calls
 * ConfirmNewPricing, so leaving by the info, upgrade or price button, or by closing the whole
 * panel, also confirms the price. The money bar runs apart from this: OnUpdate redraws it about
 * every two seconds, and it takes turns with a message, so showing one hides the other.
 */
#include "game/HUD/InfoPanels/InfoPanelCollectable.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "game/Core/Events/EventSystem.h"
#include "game/HUD/InfoPanels/InfoPanelStatsPanel.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(InfoPanelCollectable, priceTuningButton, priceButtonPlus, priceButtonMinus, miniGameButton, priceTuningPanel, moneyBarGroup,
        moneyBarCollector, priceSlider, moneyBarSlider, moneyBarStorageText, moneyBarCurrentCashText, currentPriceText,
        priceQualityInSliderText, priceQualityFace, expensivePriceText)
REFLECT_BASE(InfoPanelCollectable, InfoPanel)
REFLECT_OPERATIONS(InfoPanelCollectable, UI_PriceTuningButtonPressed, UI_OnPriceSliderValueChanged, UI_PriceTuningMinusButtonPressed,
                   UI_PriceTuningPlusButtonPressed, UI_MoneyBarPressed)

static constexpr float CURRENT_CASH_UPDATE_FREQUENCY = 2;  // seconds

void InfoPanelCollectable::RefreshInfoPanel() {
    InfoPanel::RefreshInfoPanel();
    if (!priceTuningPanel || !priceTuningPanel->IsActive()) temporaryPrice = CurrentPrice();  // else the player is just changing it
    // This hides the message text, so a message has to be set with SetMessageToShow after the
    // refresh, not before.
    RefreshMoneyBar();
}
void InfoPanelCollectable::CloseInfoPanel() {
    ClosePricePanel();
    InfoPanel::CloseInfoPanel();
}
bool InfoPanelCollectable::CloseDetails() {
    // An open price panel is closed first and the stats are left alone, so one call closes one
    // thing.
    if (!priceTuningPanel || !priceTuningPanel->IsActive()) return InfoPanel::CloseDetails();
    ClosePricePanel();
    return true;
}

// The bubbles of price and stats take turns.
void InfoPanelCollectable::UI_InfoButtonPressed() {
    ClosePricePanel();
    InfoPanel::UI_InfoButtonPressed();
}
void InfoPanelCollectable::UI_UpgradeButtonPressed() {
    ClosePricePanel();
    InfoPanel::UI_UpgradeButtonPressed();
}
void InfoPanelCollectable::RefreshDetailedStatsValues() {
    if (statsPanel) statsPanel->SetPriceQuality(GetPriceQualityText());
    InfoPanel::RefreshDetailedStatsValues();
}

// ---- The price

void InfoPanelCollectable::UI_PriceTuningButtonPressed() {
    if (statsPanel) statsPanel->Hide();
    if (!priceTuningPanel) return;
    if (priceTuningPanel->IsActive()) return ClosePricePanel();
    priceTuningPanel->SetActive(true);
    // A locked price can be looked at but not moved.
    for (engine::Selectable* const control : std::initializer_list<engine::Selectable*>{priceSlider, priceButtonPlus, priceButtonMinus})
        if (control) control->SetInteractable(!IsPriceLocked());
    SetTemporaryPrice(CurrentPrice(), true);
}
void InfoPanelCollectable::ClosePricePanel() {
    if (!priceTuningPanel || !priceTuningPanel->IsActive()) return;
    // The panel is inactive before the confirmation, which sends ParkChanged: a refresh in answer
    // then takes over the current price, and a nested call ends at the check above.
    priceTuningPanel->SetActive(false);
    ConfirmNewPricing();
}

std::string InfoPanelCollectable::GetPriceQualityText() const {
    const EntrancePriceBonusTypeEnum quality = GetPriceQuality();
    if (quality == EntrancePriceBonusTypeEnum::None) return {};
    return Localization::Instance()->GetLocalizedStringFromEnum<EntrancePriceBonusToLocKey>(quality);
}
// Only a fair price makes everybody smile: whoever pays less wonders.
struct PriceLook {
    const char *face, *color;
};
static PriceLook LookOf(EntrancePriceBonusTypeEnum quality) {
    switch (quality) {
        case EntrancePriceBonusTypeEnum::TooExpensive:
            return {"UI/Pictures/Face1", "rose"};
        case EntrancePriceBonusTypeEnum::VeryExpensive:
            return {"UI/Pictures/Face2", "rose"};
        case EntrancePriceBonusTypeEnum::Expensive:
            return {"UI/Pictures/Face3", "amber"};
        case EntrancePriceBonusTypeEnum::GoodValue:
            return {"UI/Pictures/Face6", "grass"};
        default:
            return {"UI/Pictures/Face4", "soft"};
    }
}
void InfoPanelCollectable::SetTemporaryPrice(int32_t price, bool movesSlider) {
    const int32_t most = MaxPricingAllowed();
    // Raising the maximum to at least 0 keeps the bounds in order, as std::clamp is undefined when
    // the upper one is below the lower. With a maximum of 20, a price of 25 becomes 20.
    temporaryPrice = std::clamp(price, 0, std::max(0, most));
    SetText(currentPriceText, std::to_string(temporaryPrice));
    SetText(expensivePriceText, std::to_string(std::max(0, most)));
    SetText(priceQualityInSliderText, GetPriceQualityText());
    const auto [face, color] = LookOf(GetPriceQuality());
    if (priceQualityFace) priceQualityFace->SetPicture(engine::Assets::Load<engine::Picture>(face));
    if (priceQualityInSliderText) priceQualityInSliderText->SetColor(*engine::Theme::Current().FindColor(color));
    // The slider's own handler passes false: at 0.52 with a maximum of 10 the price is 5, and
    // writing back 0.5 would shift the slider while the player drags it.
    if (movesSlider && priceSlider)
        priceSlider->SetNormalizedValue(most > 0 ? static_cast<float>(temporaryPrice) / static_cast<float>(most) : 0);
}
void InfoPanelCollectable::UI_OnPriceSliderValueChanged() {
    const auto price = engine::RoundToInteger(priceSlider->NormalizedValue() * static_cast<float>(MaxPricingAllowed()));
    // Many slider positions round to the same price, so only a new whole price goes on. A callback
    // for a slider that was just moved to match temporaryPrice would end here too.
    if (IsPriceLocked() || price == temporaryPrice) return;
    SetTemporaryPrice(price, false);
    EventSystem::Dispatch<TutorialEvent::Tutorial>("PriceChanged");
}
void InfoPanelCollectable::UI_PriceTuningMinusButtonPressed() {
    if (IsPriceLocked() || temporaryPrice == 0) return;
    SetTemporaryPrice(temporaryPrice - 1, true);
    EventSystem::Dispatch<TutorialEvent::Tutorial>("PriceChanged");
}
void InfoPanelCollectable::UI_PriceTuningPlusButtonPressed() {
    if (IsPriceLocked() || temporaryPrice >= MaxPricingAllowed()) return;
    SetTemporaryPrice(temporaryPrice + 1, true);
    EventSystem::Dispatch<TutorialEvent::Tutorial>("PriceChanged");
}

void InfoPanelCollectable::ConfirmNewPricing() {
    // The lock is tested first, so a locked price does not get as far as ApplyNewPricing. If that
    // returns false, the simulation is not started and no event goes out.
    if (IsPriceLocked() || !ApplyNewPricing()) return;
    if (SimulationManager* const simulation = SimulationManager::Instance()) simulation->StartSimulation();
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
    RefreshDetailedStatsValues();
}

// ---- The cash

void InfoPanelCollectable::OnUpdate() {
    timeToUpdate += engine::Clock::DeltaTime();
    // The time is not reset while the bar is hidden, so once two seconds have gathered, the first
    // update after its return redraws at once. Leaving here also keeps a message in place, which
    // RefreshMoneyBar would hide.
    if (timeToUpdate < CURRENT_CASH_UPDATE_FREQUENCY || (moneyBarGroup && !moneyBarGroup->IsActive())) return;
    timeToUpdate = 0;
    RefreshMoneyBar();
    UpdateAdditionalValues();
}

void InfoPanelCollectable::RefreshMoneyBar() {
    SetShown(messageText, false);
    SetShown(moneyBarCollector, false);
    SetShown(moneyBarGroup, true);
    const auto [cash, storage] = GetTill();
    const auto whole = engine::FloorToInteger<int64_t>(cash);
    SoundManager* const sound = SoundManager::Instance();
    // The comparison is with the whole amount shown last: going from 12.4 to 12.9 is silent, while
    // 13.1 may play the sound unless another effect is still running. A falling amount, as after a
    // collection, is silent.
    if (sound && whole > cashAmountToShow && !sound->IsSoundFXPlaying()) SoundManager::Play(&SoundBank::ProgressBar);
    cashAmountToShow = whole;
    const Localization& texts = *Localization::Instance();
    SetText(moneyBarCurrentCashText, texts.StringFormatGameCurrency(static_cast<uint64_t>(std::max<int64_t>(0, whole))));
    SetText(moneyBarStorageText, texts.StringFormatGameCurrency(static_cast<uint64_t>(std::max<int64_t>(0, storage))));
    // The bar uses the unrounded cash: 50 of 200 gives 0.25. Without storage it is empty, which
    // avoids a division by zero.
    if (moneyBarSlider) moneyBarSlider->SetNormalizedValue(storage > 0 ? static_cast<float>(cash / static_cast<double>(storage)) : 0);
}
void InfoPanelCollectable::SetMessageToShow(const std::string& text) {
    SetText(messageText, text);
    SetShown(messageText, true);
    SetShown(moneyBarGroup, false);
    SetShown(moneyBarCollector, false);
}
void InfoPanelCollectable::UI_MoneyBarPressed() {
    // The redraw follows at once, so that the player need not wait for the next timed update.
    CollectCash();
    RefreshMoneyBar();
}

}  // namespace Kelvane::Orvo
