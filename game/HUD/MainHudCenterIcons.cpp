/*
 * Decides which of the side buttons want to be seen and leads presses on them to their screens.
 * SetIconsVisibility is the full pass: it settles shop and marketing, then hands one flag to the
 * passes for the main park, the scenario and the challenge, which add their own test of the place.
 * Missions and achievements sit inside the collapsible menu and are reached through it by flag,
 * while the other buttons are reached by pointer. Hiding and blocking by mask run beside this and
 * do not change what a button wants.
 */
#include "game/HUD/MainHudCenterIcons.h"

#include "engine/scene/SceneObject.h"
#include "game/AI/PeepThoughtBubbleComponent.h"
#include "game/Achievements/AchievementButton.h"
#include "game/Achievements/AchievementsView.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpertsView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/Challenge/CorpChallengeAdHandler.h"
#include "game/Corporations/Challenge/CorpChallengeMarketingView.h"
#include "game/Corporations/Challenge/CorpChallengeRewardsView.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/DailyLogin/DailyLoginInfoView.h"
#include "game/DailyLogin/DailyLoginManager.h"
#include "game/HUD/CollapsibleMenu.h"
#include "game/HUD/SeasonEventInfoShortcutButton.h"
#include "game/Missions/MissionButton.h"
#include "game/Missions/MissionView.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Scenario/ScenarioGoalView.h"
#include "game/Scenario/ScenarioResearchView.h"
#include "game/Shop/DailyReward.h"
#include "game/Shop/ShopPromo.h"
#include "game/Shop/Views/ShopView.h"
#include "game/Shop/WaterparkAdController.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/Simulation/MarketingCampaignsView.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// These pointers start as null and no method of the class assigns them, which is why
// parkExpertsButton, shopPromo and collapsibleMenu are tested before they are used.
REFLECT(MainHudCenterIcons, dailyRewardButton, dailyLoginButton, shopButton, shopPromo, marketingButton, corpChallengeMarketingButton,
        parkExpertsButton, scenarioGoalsButton, scenarioResearchButton, waterParkAdButton, corpParkAdButton, corpChallengeRewardsButton,
        seasonInfoShortcutButton, collapsibleMenu)
REFLECT_OPERATIONS(MainHudCenterIcons, UI_OpenDailyLogin, UI_OpenMissions, UI_OpenAchievements, UI_OpenParkExpertsView,
                   UI_OpenScenarioGoals, UI_OpenCorpChallengeRewardsView, UI_OpenCorpChallengeMarketing)

static bool Exists(int32_t viewID) { return ViewManager::Instance().IsRegistered(viewID); }
// The limit itself is enough: with a requirement of 5, level 5 passes and level 4 does not.
static bool HasLevel(int32_t level) { return Account::GetPlayerLevel() >= level; }

// ---- What is shown

void MainHudCenterIcons::SetIconsVisibility(bool enabled) {
    // Until the first sequence of the tutorial is completed, isOn is false whatever the caller
    // asks, and the three passes below receive that same false.
    const bool isOn = enabled && TutorialManager::IsSequence1Completed();
    SetWanted(shopButton, isOn && Exists(View::ShopView));
    // A challenge has a marketing button of its own, so the ordinary one gives way there.
    // Elsewhere it needs its registered screen and the level that unlocks marketing.
    SetWanted(marketingButton, isOn && Exists(View::MarketingCampaignsView) && !SystemManager::IsInCorpChallenge() &&
                                   HasLevel(MarketingCampaignsManager::GetLevelToUnlockMarketing()));
    UpdateIconsVisibilityForMainPark(isOn);
    UpdateIconsVisibilityForScenario(isOn);
    // This pass has to follow the line that sets the shop button, because in a challenge it takes
    // the shop away again. Run earlier, its false would be overwritten.
    UpdateIconsVisibilityForCorpChallenge(isOn);
}

void MainHudCenterIcons::UpdateIconsVisibilityForMainPark(bool isEnabled) {
    const bool isOn = isEnabled && SystemManager::IsPlayingMainPark();
    // HasInstance is asked first, so Instance is not followed while there is no manager.
    SetWanted(dailyLoginButton, isOn && DailyLoginManager::HasInstance() && DailyLoginManager::Instance()->IsAvailable());
    SetWanted(dailyRewardButton, isOn && DailyReward::IsFreeCardPackUnlocked());
    // This and the menu get isEnabled rather than isOn, since both test for the main park
    // themselves. They can therefore also be called alone with the same result.
    UpdateSeasonButton(isEnabled);
    UpdateCollapsibleMenus(isEnabled);
    SetWanted(waterParkAdButton, WaterparkAdController::IsOffered());
    SetWanted(corpParkAdButton, CorpChallengeAdHandler::IsOffered());

    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    // Without the requirements no level can be compared, so the experts button keeps the state it
    // had.
    if (!parkExpertsButton || !requirements) return;
    const bool hasExperts = isEnabled && Exists(View::ParkExpertsView) && ExpertsManager::HasInstance() &&
                            FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::ParkExperts) &&
                            HasLevel(requirements->GetParkExpertsLevelRequirementForDisplay());
    // Two levels are at work, one for being seen and one for being unlocked. Were they 8 and 12,
    // the button would be absent at level 7, dark from 8 to 11 and bright from 12 on.
    parkExpertsButton->SetWantsToBeEnabled(hasExperts);
    parkExpertsButton->SetDarken(!hasExperts || !HasLevel(requirements->GetParkExpertsPlayerLevelRequirementUnlock()));
}

void MainHudCenterIcons::UpdateIconsVisibilityForScenario(bool isEnabled) {
    // Outside a scenario this is false, and both buttons are then switched off rather than left as
    // they were.
    const bool isOn = isEnabled && SystemManager::IsPlayingScenario();
    SetWanted(scenarioGoalsButton, isOn && Exists(View::ScenarioGoalView));
    SetWanted(scenarioResearchButton, isOn && Exists(View::ScenarioResearchView));
}

void MainHudCenterIcons::UpdateIconsVisibilityForCorpChallenge(bool isEnabled) {
    const bool isOn = isEnabled && SystemManager::IsInCorpChallenge();
    SetWanted(corpChallengeRewardsButton, isOn && Exists(View::CorpChallengeRewardsView));
    // The test of the place stands first, so the challenge service is only asked during a
    // challenge. The button also goes once the service no longer reports earning.
    SetWanted(corpChallengeMarketingButton,
              isOn && CorpChallengeService::Instance()->IsEarning() && Exists(View::CorpChallengeMarketingView));
    // It only ever switches the shop off. Called outside a challenge, this pass leaves the shop as
    // SetIconsVisibility set it.
    if (isOn) SetWanted(shopButton, false);
}

void MainHudCenterIcons::UpdateCollapsibleMenus(bool enabled) {
    if (!collapsibleMenu) return;
    const bool isOn = enabled && SystemManager::IsPlayingMainPark();
    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    // Achievements wait for a level, and missing requirements count as not reached. Missions below
    // need only the main park and their screen.
    collapsibleMenu->SetElementWantsToBeEnabled(
        HUDElementFlag::AchievementsButton,
        isOn && Exists(View::AchievementsView) && requirements && HasLevel(requirements->GetAchievementLevelUnlock()));
    collapsibleMenu->SetElementWantsToBeEnabled(HUDElementFlag::MissionsButton, isOn && Exists(View::MissionView));
}

// Its buttons are asleep while the menu is rolled up, and yet its dot tells of them.
void MainHudCenterIcons::RefreshTaskMarks() {
    if (!collapsibleMenu) return;
    // The search includes inactive objects, because a rolled up menu would otherwise yield neither
    // button and their marks would go stale.
    const engine::SceneObject& menu = collapsibleMenu->Host();
    if (auto* const missions = menu.GetBelow<MissionButton>(engine::Inactive::Include)) missions->Refresh();
    if (auto* const achievements = menu.GetBelow<AchievementButton>(engine::Inactive::Include)) achievements->Refresh();
    // The badge comes last, after both buttons have been refreshed, so that it does not go by
    // their old state.
    collapsibleMenu->UI_UpdateNotificationBadge();
}

void MainHudCenterIcons::RefreshShopPromo() {
    if (shopPromo) shopPromo->RefreshPromotionPanel();
}

void MainHudCenterIcons::UpdateSeasonButton(bool isButtonEnabled) {
    // The season is asked about anew on each call, so a season that starts or ends shows at the
    // next call without any state kept here.
    SetWanted(seasonInfoShortcutButton,
              isButtonEnabled && SystemManager::IsPlayingMainPark() && SeasonEventInfoShortcutButton::IsSeasonEventActive());
}

HUDElements MainHudCenterIcons::Elements() const {
    // This table decides what a mask can reach. The buttons for daily login, the two ads and the
    // challenge are not in it, so masks pass them by. A new button that should obey a mask needs a
    // row here.
    return {{HUDElementFlag::ShopButton, shopButton},
            {HUDElementFlag::DailyPackButton, dailyRewardButton},
            {HUDElementFlag::MarketingButton, marketingButton},
            {HUDElementFlag::ScenarioGoalsButton, scenarioGoalsButton},
            {HUDElementFlag::ScenarioResearchButton, scenarioResearchButton},
            {HUDElementFlag::SeasonInfoShortcutButton, seasonInfoShortcutButton},
            {HUDElementFlag::ParkExpertsButton, parkExpertsButton}};
}
// These two flags have no pointer in Elements, as their buttons belong to the menu. Both mask
// methods therefore walk this list as well.
constexpr HUDElementFlag IN_MENU[] = {HUDElementFlag::AchievementsButton, HUDElementFlag::MissionsButton};

void MainHudCenterIcons::SetHUDElementsHidden(HUDElementFlag elementsMask, bool hidden) {
    // One mask may name buttons of both kinds. The table takes care of its own flags, and the loop
    // passes the rest on to the menu.
    SetForcedHidden(Elements(), elementsMask, hidden);
    for (const HUDElementFlag item : IN_MENU)
        if (collapsibleMenu && HasFlag(elementsMask, item)) collapsibleMenu->SetElementForcedHidden(item, hidden);
}
void MainHudCenterIcons::SetHUDElementsInteractable(HUDElementFlag elementsMask, bool interactable) {
    SetInteractable(Elements(), elementsMask, interactable);
    for (const HUDElementFlag item : IN_MENU)
        if (collapsibleMenu && HasFlag(elementsMask, item)) collapsibleMenu->SetElementInteractable(item, interactable);
}

// ---- Where the buttons lead

void MainHudCenterIcons::ClosePeepBubblePanel() { PeepThoughtBubbleComponent::DismissThoughtBubbleText(); }

// The common way to a screen: the press is announced first, then the open thought bubble is
// dismissed, then the panel is requested.
void MainHudCenterIcons::Open(int32_t viewID) {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    ClosePeepBubblePanel();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = viewID});
}
// Daily login and experts open through their views' own Open, so they repeat the first two steps
// of Open here. A change to those steps has to be made in all three places.
void MainHudCenterIcons::UI_OpenDailyLogin() {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    ClosePeepBubblePanel();
    DailyLoginInfoView::Open();
}
void MainHudCenterIcons::UI_OpenMissions() { MissionView::Open(); }
void MainHudCenterIcons::UI_OpenAchievements() { AchievementsView::Open(); }
void MainHudCenterIcons::UI_OpenScenarioGoals() { Open(View::ScenarioGoalView); }
void MainHudCenterIcons::UI_OpenCorpChallengeMarketing() { Open(View::CorpChallengeMarketingView); }
void MainHudCenterIcons::UI_OpenParkExpertsView() {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    ClosePeepBubblePanel();
    ParkExpertsView::Open({});
}
// With the feature switched off the press is still announced, but the player gets a message
// instead of the screen.
void MainHudCenterIcons::UI_OpenCorpChallengeRewardsView() {
    if (FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::Corporation_Challenge_Rewards))
        return Open(View::CorpChallengeRewardsView);
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    FeatureStateManager::DisplayUnavailableFeatureErrorMessage();
}

}  // namespace Kelvane::Orvo
