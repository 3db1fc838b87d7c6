#pragma once
#include <cstdint>
#include <memory>

#include "game/Core/Events/IEventObserver.h"
#include "game/HUD/CurrencyCelebrationController.h"
#include "game/HUD/HUDElements.h"

namespace Kelvane::Orvo {

class CollapsibleMenu;
class MainHudInfoBar;
struct CurrencyCelebrationData;

// The buttons at the bottom of the main HUD, which lead to building, editing, friends and the other parks. Stamps fly to the build button.
class MainHudBottomIcons final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    // ---- What is shown, as far as it fits the place, the level and the lessons so far
    void SetIconsVisibility(bool isEnabled);
    void SetCollapsibleMenuItemsVisibility(bool isEnabled);
    void SetScenarioEndedVisibility();
    void GreyOutTerraformButton();
    void RefreshCorpsButtonVisibility();
    void RefreshNews();  // of friends and letters
    void SetHUDElementsHidden(HUDElementFlag elementsMask, bool hidden);
    void SetHUDElementsInteractable(HUDElementFlag elementsMask, bool interactable);

    // ---- What the buttons do
    static void OpenBuildMenu(bool keepFilter);
    static void GoToParkHub();
    void UI_BuildButton() { OpenBuildMenu(false); }
    void UI_TerraformButton();
    void UI_FinanceButton();
    void UI_GoToParkEditorMode();
    void UI_OpenScreenshotMode();
    void UI_ShowFacebookFriends();
    void UI_ParkHubButton();

    // ---- Rewards
    void StartCurrencyCeremony(const CurrencyCelebrationData& celebrationData);  // of stamps; others are passed over
    void StartBuildMenuIconTween();
    void LerpCorpChallengeStars(uint64_t lastCurrency, uint64_t newCurrency, CountWait wait, engine::Callback<> onLerpCurrencyDone = {});
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

protected:
    void OnCreated() override;
    void OnDestroyed() override;

private:
    HUDElements Elements() const;
    void BlockMultiTouchForAMoment();

    HideableHUDElement *buildMenuButton = nullptr, *terraformButton = nullptr, *parkHubButton = nullptr;
    CollapsibleMenu* collapsibleMenu = nullptr;
    engine::SceneObject *corpsCollapsibleMenu = nullptr, *screenshotButton = nullptr, *corpChallengeCurrencyBar = nullptr;
    MainHudInfoBar* corpChallengeInfoBar = nullptr;
    std::shared_ptr<CurrencyCelebrationController> currencyCelebrationController;  // of the build button
    engine::TaskHandle multiTouchBlock;
};

}  // namespace Kelvane::Orvo
