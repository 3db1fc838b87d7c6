/*
 * Keeps a sign on the screen at its place on the map and shows how things stand there. It serves
 * both kinds of place: a park's sign finds its place by park at the start, a scenario's gets it
 * through Show. Refresh works out marks, time, lock and medals from the managers, while
 * OnLateUpdate only moves the sign. A click goes to ParkHubManager, which decides what follows.
 */
#include "game/ParkHub/ParkHubSign.h"

#include "engine/core/Format.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubPlace.h"
#include "game/ParkHub/ParkHubScenarioPanel.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Account.h"
#include "game/Player/TaskRewardPanel.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioGoalsPanel.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Scenario/ScenariosDatabase.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ParkHubSign, park, enterButton, name, lock, newMark, onGoingMark, researchDoneMark, completedMark, timeLeft, medals)
REFLECT_OPERATIONS(Kelvane::Orvo::ParkHubSign, UI_Enter)

namespace Kelvane::Orvo {

void ParkHubSign::OnStarted() {
    // Show may have come first; the place it gave is kept.
    if (!place) place = ParkHubPlace::Find(park);
    Refresh();
}

void ParkHubSign::Show(ParkHubPlace& newPlace) {
    place = &newPlace;
    Refresh();
}

void ParkHubSign::OnLateUpdate() {
    const engine::Camera* const camera = CameraUtils::MainCamera();
    if (!camera || !place) return;
    // The offset is added in the world, before the projection: a place at (50, 0, 20) with the
    // default sign is projected from (50, 10, 20).
    const engine::Vector3 point = camera->ToScreen(place->Host().Position() + place->sign);
    Host().SetPosition({point.x, point.y, 0});
}

void ParkHubSign::ShowLock(const std::string& reason) {
    SetTextOrHide(lock, reason);
    // An empty reason means open; with a text the button no longer reacts.
    if (enterButton) enterButton->SetInteractable(reason.empty());
}

void ParkHubSign::Refresh() {
    const ParkHubManager* const hub = ParkHubManager::Instance();
    const ScenarioManager& scenarios = *ScenarioManager::Instance();
    if (!hub || !place) return;
    const bool isScenario = place->scenario >= 0;
    // A park's sign takes the scenario that is played, so that the scenario park can show its
    // progress.
    const auto id = isScenario ? static_cast<ScenarioType>(place->scenario) : ScenarioManager::GetCurrentId();
    const bool isOpen = isScenario || hub->CanOpen(park);
    // Played stands for nothing to report here: none of the four marks and no time are shown.
    // Closed parks, other kinds of park and a scenario park without a run get it.
    const ScenarioProgress progress = isScenario || (isOpen && park == ParkHubMarkers::ScenarioPark && id != ScenarioType::None)
                                          ? scenarios.GetProgress(id)
                                          : ScenarioProgress::Played;
    SetShown(newMark, progress == ScenarioProgress::New);
    SetShown(onGoingMark, progress == ScenarioProgress::OnGoing);
    SetShown(researchDoneMark, progress == ScenarioProgress::ResearchDone);
    SetShown(completedMark, progress == ScenarioProgress::Completed);
    const bool isRunning = progress == ScenarioProgress::OnGoing || progress == ScenarioProgress::ResearchDone;
    SetShown(timeLeft, isRunning);
    // Relies on GetProgress giving these two values only for the scenario that is played, as the
    // run is used without a check.
    if (timeLeft && isRunning) timeLeft->CountTo(*scenarios.currentScenario->EndTime());

    const bool isTooBig = park == ParkHubMarkers::MainPark && !SystemManager::Instance()->CanPlayMainPark();
    // Not through ShowLock, which would also switch off the button and with it the tap that brings
    // up the explanation.
    if (isTooBig) return SetTextOrHide(lock, Localized("park_hub__too_big__title"));  // who taps it hears more
    if (!isScenario) return ShowLock(isOpen ? "" : engine::Format(Localized("park_hub__locked"), ParkHubManager::GetRequiredLevel(park)));
    const auto row = ScenariosDatabase::GetScenarioDataByID(place->scenario);
    SetTextOrHide(name, row ? Localized(row->locNameID) : "");
    // A result of 2 lights the first two medals. The index is cast to a signed number so that a
    // result below 0 lights none.
    for (size_t i = 0; i < medals.size(); ++i) SetShown(medals[i], static_cast<int32_t>(i) < ScenarioManager::GetResult(id));
    // A place without a row can be seen but not entered.
    ShowLock(row ? "" : Localized("view__scenario__coming_soon"));
}

void ParkHubSign::UI_Enter() {
    // A sign without a place is treated as a park's.
    if (place && place->scenario >= 0)
        ParkHubManager::Instance()->OpenScenarioDetail(static_cast<ScenarioType>(place->scenario));
    else
        ParkHubManager::Instance()->ParkHubMarkerTapped(park);
}

}  // namespace Kelvane::Orvo
