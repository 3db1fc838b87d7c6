#pragma once
#include <cstdint>
#include <memory>

#include "game/Core/Events/IEventObserver.h"
#include "game/HUD/CurrencyCelebrationController.h"
#include "game/HUD/HideableHUDElement.h"

namespace Kelvane::Orvo {

class CollapsibleMenu;
class MainHudInfoBar;
class Timer;
struct CurrencyCelebrationData;
enum class HUDElementFlag : uint32_t;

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
    void SetHUDElementsHidden(HUDElementFlag elementsMask, bool hidden);
    void SetHUDElementsInteractable(HUDElementFlag elementsMask, bool interactable);
    void ForceSetHUDElementHidden(HUDElementFlag element, bool hidden);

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
    void StartStampsCeremony(const CurrencyCelebrationData& celebrationData);
    void StartBuildMenuIconTween();
    void LerpCorpChallengeStars(uint64_t lastCurrency, uint64_t newCurrency, CountWait wait, engine::Callback<> onLerpCurrencyDone = {});
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void BlockMultiTouchForAMoment();  // its end must come, also when this goes first

    HideableHUDElement *buildMenuButton = nullptr, *terraformButton = nullptr, *parkHubButton = nullptr, *corpChatButton = nullptr;
    CollapsibleMenu* collapsibleMenu = nullptr;
    engine::SceneObject *corpsCollapsibleMenu = nullptr, *screenshotButton = nullptr, *corpChallengeCurrencyBar = nullptr;
    MainHudInfoBar* corpChallengeInfoBar = nullptr;
    std::shared_ptr<CurrencyCelebrationController> currencyCelebrationController;  // of the build button
    std::shared_ptr<Timer> multiTouchBlock;
};

}  // namespace Kelvane::Orvo
