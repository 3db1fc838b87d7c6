/*
 * Shows one scenario from its row in the database and, if it is the one being played, from its
 * run. Show notes the number and Refresh fills the texts, goals, timer and buttons from it.
 * Playing, stepping and closing are passed on to ParkHubManager, while deleting asks in a dialog
 * and then cancels through ScenarioManager.
 */
#include "game/ParkHub/ParkHubScenarioPanel.h"

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubSign.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/TaskRewardPanel.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioGoalsPanel.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Scenario/ScenariosDatabase.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ParkHubScenarioPanel, titleScenario, descriptionScenario, goals, timer, playButton, deleteButton, previousButton,
        nextButton, playButtonText)
REFLECT_OPERATIONS(Kelvane::Orvo::ParkHubScenarioPanel, UI_PlayScenario, UI_DeleteOnGoingScenario, UI_SelectPrevious, UI_SelectNext,
                   UI_CloseView)

namespace Kelvane::Orvo {

void ParkHubScenarioPanel::Show(ScenarioType newScenario) {
    // The new number has to be stored before Refresh reads it. The goals pop only for another
    // scenario, not when the same one is shown again.
    const bool isOther = std::exchange(scenario, newScenario) != newScenario;
    Refresh();
    if (isOther && goals) goals->Pop();
}

void ParkHubScenarioPanel::Refresh() {
    const auto row = ScenariosDatabase::GetScenarioDataByID(static_cast<int32_t>(scenario));
    // Without a row everything stays as it was.
    if (!row) return;
    const ScenarioManager& manager = *ScenarioManager::Instance();
    // Empty while another scenario is played, so that one's goals and time never show up here.
    const std::shared_ptr<Scenario> run =
        manager.currentScenario && manager.currentScenario->id == scenario ? manager.currentScenario : nullptr;
    const bool isOver = run && run->status == ScenarioStatus::Completed;

    SetText(titleScenario, Localized(row->locNameID));
    SetText(descriptionScenario, Localized(row->locDescID));
    // A run brings its own goals; without one they are made from the row and the stored result.
    if (goals) goals->Show(*row, run ? run->goals : Scenario::MakeGoals(*row, ScenarioManager::GetResult(scenario)));
    // The end time is read only from a run that is not over. In the other cases the length from
    // the row is shown.
    if (timer && run && !isOver) timer->CountTo(*run->EndTime());
    if (timer && (!run || isOver)) timer->ShowText(Localization::Instance()->StringFormatTimer(engine::TimeSpan::FromDays(row->duration)));

    // Hidden while another scenario is played. A finished run keeps it, as its reward is fetched
    // with it.
    SetShown(playButton, run || !manager.currentScenario);
    SetShown(deleteButton, run && !isOver);
    // isOver has to be asked before run, since a finished run is still a run. A result of 0
    // already offers the replay; only one below 0 counts as never finished.
    const char* const key = isOver                                     ? "view__scenario__reward__claim"
                            : run                                      ? "view__scenario__details__continue_scenario"
                            : ScenarioManager::GetResult(scenario) < 0 ? "view__scenario__details__open_scenario"
                                                                       : "view__scenario__info__button_replay";
    SetText(playButtonText, Localized(key));
    const auto place = static_cast<size_t>(scenario);
    if (previousButton) previousButton->SetInteractable(place > 0);
    // Numbers begin at 0: of five scenarios the last is 4, and 4 + 1 < 5 fails, so there is no
    // next one.
    if (nextButton) nextButton->SetInteractable(place + 1 < ScenariosDatabase::Scenarios().size());
}

void ParkHubScenarioPanel::UI_PlayScenario() { ParkHubManager::Instance()->SelectScenario(scenario); }

void ParkHubScenarioPanel::UI_SelectPrevious() {
    // No check of the range is needed, as OpenScenarioDetail ignores a number without a place or a
    // row.
    ParkHubManager::Instance()->OpenScenarioDetail(static_cast<ScenarioType>(static_cast<int32_t>(scenario) - 1));
}

void ParkHubScenarioPanel::UI_SelectNext() {
    ParkHubManager::Instance()->OpenScenarioDetail(static_cast<ScenarioType>(static_cast<int32_t>(scenario) + 1));
}

void ParkHubScenarioPanel::UI_CloseView() { ParkHubManager::Instance()->GoBack(); }

void ParkHubScenarioPanel::UI_DeleteOnGoingScenario() {
    const auto dialog = engine::Make<GameDialog>(Localized("view__scenario__cancel__message"));
    dialog->title = Localized("view__scenario__cancel__title");
    dialog->acceptButtonString = Localized("view__scenario__cancel__button_cancel");
    dialog->useRedButton = true;
    // Its time may run out while the question stands; then there is a reward to claim.
    dialog->acceptButtonCallback = {this, [this](const engine::Data&, GameDialogView*) {
                                        ScenarioManager& manager = *ScenarioManager::Instance();
                                        if (manager.GetProgress(scenario) == ScenarioProgress::Completed) return;
                                        // The number is read when the answer comes, not when the
                                        // question was asked, so the run is compared once more
                                        // before it is cancelled.
                                        if (manager.currentScenario && manager.currentScenario->id == scenario) manager.CancelScenario();
                                        // Steps back to the strip even if there was nothing left
                                        // to cancel.
                                        UI_CloseView();
                                    }};
    dialog->Show();
}

}  // namespace Kelvane::Orvo
