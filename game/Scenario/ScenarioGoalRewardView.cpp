/*
 * Shows what a finished run has brought and offers two ways on: claiming, which leaves the park
 * through the manager, or closing the view with the HUD switched for one more look around.
 */
#include "game/Scenario/ScenarioGoalRewardView.h"

#include <utility>

#include "engine/ui/Text.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/Markers/ParkMarkers.h"
#include "game/L10N/Localization.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioGoalsPanel.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ScenarioGoalRewardView, goals, coinsToCollect)
REFLECT_BASE(Kelvane::Orvo::ScenarioGoalRewardView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ScenarioGoalRewardView, UI_ClaimReward, UI_StartScenarioScreenshotMode)

namespace Kelvane::Orvo {

void ScenarioGoalRewardView::TransitionIn() {
    if (const auto run = ScenarioManager::GetPlayedScenario(); run && goals) goals->Show(*run->data, run->goals);
    // Only a preview. TakeHome counts again when the player claims, so cash that comes in while he
    // looks around isn't lost.
    SetText(coinsToCollect, Localization::Instance()->StringFormatGameCurrency(ScenarioManager::CountCoinsInPark()));
    BaseView::TransitionIn();
}

void ScenarioGoalRewardView::UI_ClaimReward() {
    Close();
    ScenarioManager::Instance()->TakeHome();
}

void ScenarioGoalRewardView::UI_StartScenarioScreenshotMode() {
    ParkMarkers::Hide();
    Close();
    MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToScenarioEndedView);
}

}  // namespace Kelvane::Orvo
