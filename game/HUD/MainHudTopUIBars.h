#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <vector>

#include "game/Core/Events/IEventObserver.h"
#include "game/HUD/HUDElements.h"
#include "game/HUD/MainHudInfoBar.h"

namespace engine {
class Button;
}

namespace Kelvane::Orvo {

class BadgeCounter;
class PlayerLevelRing;
enum class TutorialRequest : int32_t;

// The top of the main HUD: the level, what the park is worth, its guests and how content they are, the player's money, and the settings.
// Guests and their mood go to a new value step by step, with an arrow that tells the way.
class MainHudTopUIBars final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void Initialize();  // when the HUD opens

    // ---- What is shown
    void HideAllInfoBars();
    void ShowAllInfoBars(bool addButtonEnabled);
    void ShowOnlyResourcesInfoBars(bool includeHearts);
    void ShowParkHubInfoBars();
    void ShowSettingsButton();
    void EnableResourcesAddButton(bool isEnabled);
    void EnablePlayerLevel(bool isEnabled, bool isInteractable);
    void SetHUDElementsHidden(HUDElementFlag elementsMask, bool hidden);
    void SetHUDElementsInteractable(HUDElementFlag elementsMask, bool interactable);
    void SetTopBarButtonsInteractable(bool interactable);

    // ---- Values. `forceValue` also writes one that has not changed, and skips the steps.
    void UpdateParkValueText(bool forceValue);
    void UpdateSoftCashValueText();
    void UpdateHardCashValueText();
    void UpdateHeartCashValueText();
    void UpdateFameCashValueText();
    void UpdateCorpChallengeCurrencyValueText();
    void UpdatePeepAmountText(bool forceValue);
    void UpdatePeepSatisfaction(bool forceValue);
    void SetCurrentSatisfactionValueDisplay(int32_t value);
    void SetParkValueInfoBarSprite();         // by the park that is open
    void SetSettingsRedBadge(int32_t count);  // of the answers that wait behind the settings

    // What the guests' bars show at this moment: how many there are, the rest in percent. -1: not known yet.
    int32_t GetCurrentPeepAmountValue() const { return shown.amount; }
    int32_t GetCurrentPeepSatisfactionValue() const { return shown.satisfaction; }
    int32_t PreviousPeepFun() const { return shown.fun; }
    int32_t PreviousPeepFood() const { return shown.food; }
    int32_t PreviousPeepHygiene() const { return shown.hygiene; }

    // ---- Counting. Fame takes the place of the coins while it counts in the main park.
    void ControlFameCurrencyLerp(uint64_t lastCurrency, uint64_t newCurrency, CountWait wait);
    MainHudInfoBar* BarOf(CurrencyTypeEnum currency) const;  // none for a currency without one
    engine::Vector3 GetPlayerLevelDestinationPositionVFX() const;

    PlayerLevelRing* PlayerLevel() const { return playerLevel; }
    void UI_OpenSettings();
    void UI_EarnStars();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;
    void HandleTutorialRequest(TutorialRequest request);

private:
    struct Peeps {
        int32_t amount = -1, satisfaction = -1, fun = -1, food = -1, hygiene = -1;
        bool operator==(const Peeps&) const = default;
    };
    HUDElements Elements() const;
    void UpdateCurrencyText(CurrencyTypeEnum currency);
    void ShowPeepAmount(int32_t amount);
    engine::Task<> StepPeepAmount();
    engine::Task<> StepPeepSatisfaction();

protected:
    void OnCreated() override;

private:
    PlayerLevelRing* playerLevel = nullptr;
    HideableHUDElement* settingsButton = nullptr;
    BadgeCounter* settingsRedBadge = nullptr;
    MainHudInfoBar *parkValueInfoBar = nullptr, *peepsInfoBar = nullptr, *happinessInfoBar = nullptr, *softResourcesInfoBar = nullptr,
                   *hardResourcesInfoBar = nullptr, *heartResourcesInfoBar = nullptr, *fameResourcesInfoBar = nullptr,
                   *corpChallengeResourcesInfoBar = nullptr;
    engine::Button *softResourcesAddButton = nullptr, *hardResourcesAddButton = nullptr, *fameResourcesAddButton = nullptr,
                   *heartResourcesAddButton = nullptr, *corpChallengeResourcesAddButton = nullptr;
    std::vector<std::shared_ptr<engine::Picture>> emoticonSprite;  // from the unhappiest band on

    Peeps shown, target;
    std::optional<uint64_t> drawnParkValue;
    engine::TaskHandle peepsAmountLerping, peepSatisfactionLerping;
};

}  // namespace Kelvane::Orvo
