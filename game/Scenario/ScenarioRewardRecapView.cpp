/*
 * Shows what the scenario has brought and claims it at the button. The panel is filled before the
 * base class starts the transition; the claim comes first and the closing after it.
 */
#include "game/Scenario/ScenarioRewardRecapView.h"

#include "engine/scene/SceneWorld.h"
#include "game/Player/Reward.h"
#include "game/Player/TaskRewardPanel.h"
#include "game/Scenario/RewardDatabase.h"
#include "game/Scenario/ScenarioGoalsPanel.h"
#include "game/Scenario/ScenarioManager.h"

REFLECT(Kelvane::Orvo::ScenarioRewardRecapView, reward)
REFLECT_BASE(Kelvane::Orvo::ScenarioRewardRecapView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ScenarioRewardRecapView, UI_ClaimScenario)

namespace Kelvane::Orvo {

void ScenarioRewardRecapView::TransitionIn() {
    if (reward) reward->Show(ScenarioManager::Instance()->GetReward());
    BaseView::TransitionIn();
}

void ScenarioRewardRecapView::UI_ClaimScenario() {
    // The reward starts from the panel's place. Without a panel the scenario is claimed all the
    // same, with the origin as the place.
    ScenarioManager::Instance()->ClaimScenario(reward ? reward->Host().Position() : engine::Vector3(0, 0, 0));
    Close();
}

}  // namespace Kelvane::Orvo
