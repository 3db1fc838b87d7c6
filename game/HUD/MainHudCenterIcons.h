#pragma once
#include <cstdint>

#include "game/HUD/HideableHUDElement.h"

namespace Kelvane::Orvo {

class CollapsibleMenu;
class FeatureConditionalComponent;
class SeasonEventInfoShortcutButton;
class ShopPromo;
enum class HUDElementFlag : uint32_t;

// The buttons at the sides of the main HUD: shop, rewards of the day, season, marketing, experts, missions, and the goals of a scenario.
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
    void UpdateSeasonalShortcut() { UpdateSeasonButton(true); }
    void SetHUDElementsHidden(HUDElementFlag elementsMask, bool hidden);
    void SetHUDElementsInteractable(HUDElementFlag elementsMask, bool interactable);
    void ForceSetHUDElementHidden(HUDElementFlag element, bool hidden);
    ShopPromo* GetShopPromo() const { return shopPromo; }

    void UI_OpenDailyLogin();
    void UI_OpenParkExpertsView();
    void UI_OpenCorpChallengeRewardsView();
    void ClosePeepBubblePanel();  // the thought that is being read

private:
    HideableHUDElement *dailyRewardButton = nullptr, *dailyLoginButton = nullptr, *shopButton = nullptr, *marketingButton = nullptr,
                       *corpChallengeMarketingButton = nullptr, *parkExpertsButton = nullptr, *scenarioGoalsButton = nullptr,
                       *scenarioResearchButton = nullptr, *waterParkAdButton = nullptr, *corpParkAdButton = nullptr,
                       *corpChallengeRewardsButton = nullptr;
    SeasonEventInfoShortcutButton* seasonInfoShortcutButton = nullptr;
    ShopPromo* shopPromo = nullptr;
    CollapsibleMenu* collapsibleMenu = nullptr;
    FeatureConditionalComponent* corpChallengeRewardsConditionalComponent = nullptr;
};

}  // namespace Kelvane::Orvo
