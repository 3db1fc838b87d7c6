#pragma once
#include "game/HUD/HUDElements.h"

namespace Kelvane::Orvo {

class CollapsibleMenu;
class SeasonEventInfoShortcutButton;
class ShopPromo;

// The buttons at the sides of the main HUD: shop, rewards of the day, season, marketing, experts, missions, and the goals of a scenario.
// One whose screen does not exist yet is not shown.
class MainHudCenterIcons final : public engine::Component {
public:
    REFLECTED;
    // ---- What is shown, as far as it fits the place, the level and the lessons so far
    void SetIconsVisibility(bool enabled);
    void UpdateIconsVisibilityForMainPark(bool isEnabled);
    void UpdateIconsVisibilityForScenario(bool isEnabled);
    void UpdateIconsVisibilityForCorpChallenge(bool isEnabled);
    void UpdateCollapsibleMenus(bool enabled);
    void UpdateSeasonButton(bool isButtonEnabled);
    void RefreshTaskMarks();  // what the buttons for missions and achievements tell
    void RefreshShopPromo();
    void UpdateSeasonalShortcut() { UpdateSeasonButton(true); }
    void SetHUDElementsHidden(HUDElementFlag elementsMask, bool hidden);
    void SetHUDElementsInteractable(HUDElementFlag elementsMask, bool interactable);

    void UI_OpenDailyLogin();
    void UI_OpenMissions();
    void UI_OpenAchievements();
    void UI_OpenParkExpertsView();
    void UI_OpenScenarioGoals();
    void UI_OpenCorpChallengeRewardsView();
    void UI_OpenCorpChallengeMarketing();
    void ClosePeepBubblePanel();  // the thought that is being read

private:
    HUDElements Elements() const;
    void Open(int32_t viewID);

    HideableHUDElement *dailyRewardButton = nullptr, *dailyLoginButton = nullptr, *shopButton = nullptr, *marketingButton = nullptr,
                       *corpChallengeMarketingButton = nullptr, *parkExpertsButton = nullptr, *scenarioGoalsButton = nullptr,
                       *scenarioResearchButton = nullptr, *waterParkAdButton = nullptr, *corpParkAdButton = nullptr,
                       *corpChallengeRewardsButton = nullptr;
    ShopPromo* shopPromo = nullptr;
    SeasonEventInfoShortcutButton* seasonInfoShortcutButton = nullptr;
    CollapsibleMenu* collapsibleMenu = nullptr;
};

}  // namespace Kelvane::Orvo
