/*
 * Shows the goals and the time left of the run that is played, and lets the player end it early.
 * Refresh draws all of it from the run, once on opening and again whenever the manager reports a
 * change. Ending early needs a reached goal and a confirmation, then goes through TakeHome.
 */
#include "game/Scenario/ScenarioGoalView.h"

#include <algorithm>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/L10N/Localization.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioGoalsPanel.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/UI/Widgets/ButtonUtils.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"

REFLECT(Kelvane::Orvo::ScenarioGoalView, goals, timer, earlyClaimButton)
REFLECT_BASE(Kelvane::Orvo::ScenarioGoalView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ScenarioGoalView, UI_OpenScenarioSummaryPopup, UI_EarlyClaim, UI_CloseView)

namespace Kelvane::Orvo {

static bool HasReachedGoal() {
    const auto run = ScenarioManager::GetPlayedScenario();
    // Only Completed counts. A run whose reached goals were all won before, and so are Claimed,
    // has nothing to claim early.
    return run && std::ranges::find(run->goals, ScenarioGoalStatus::Completed, &ScenarioGoal::goalStatus) != run->goals.end();
}

void ScenarioGoalView::TransitionIn() {
    ScenarioManager::Instance()->onChanged.Add({this, &ScenarioGoalView::Refresh});
    Refresh();
    BaseView::TransitionIn();
}

void ScenarioGoalView::Refresh() {
    const auto run = ScenarioManager::GetPlayedScenario();
    if (!run) return;
    if (goals) goals->Show(*run->data, run->goals);
    if (timer && run->EndTime()) timer->CountTo(*run->EndTime());
    if (earlyClaimButton) ButtonUtils::ShowOff(earlyClaimButton->Host(), !HasReachedGoal());
}

void ScenarioGoalView::UI_OpenScenarioSummaryPopup() { ScenarioManager::OpenScenarioSummaryPopup(); }

void ScenarioGoalView::UI_EarlyClaim() {
    // Asked again at the tap and not taken from the button's look, so that the player is told why
    // nothing happens.
    if (!HasReachedGoal())
        return GameWarningMessageView::ShowGameWarningLocalizedMessage("view__scenario__reward__claim__error",
                                                                       GameWarningMessageType::Normal);
    const auto dialog = engine::Make<GameDialog>(Localized("view__scenario__reward__claim__confirmation"));
    dialog->title = Localized("view__scenario__reward__claim__confirmation__title");
    dialog->acceptButtonString = Localized("view__scenario__reward__claim");
    // The last point at which the player can turn back: for a run in progress, TakeHome saves it
    // as completed and claimed early. Nothing is changed before he accepts.
    dialog->acceptButtonCallback = {this, [this](const engine::Data&, GameDialogView*) {
                                        Close();
                                        ScenarioManager::Instance()->TakeHome();
                                    }};
    dialog->Show();
}

}  // namespace Kelvane::Orvo
