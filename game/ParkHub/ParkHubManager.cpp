/*
 * Holds the state of the map and decides what taps, buttons and steps back may do. Each way
 * between map, strip and detail goes through FlyTo, which sets the new state at once and locks the
 * camera, and ends in OnArrived, which frees it on the strip; onStateChanged is called at both
 * ends. isCameraMoving drops what is asked for during a flight, and isLeaving keeps a second park
 * from being loaded. Initialize and Dispose belong together, as one adds the tap callback that the
 * other removes.
 */
#include "game/ParkHub/ParkHubManager.h"

#include <algorithm>
#include <utility>

#include "engine/core/Format.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/Corporations/CorporationManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Park/BigParkConverter.h"
#include "game/Park/ParkManager.h"
#include "game/ParkHub/BiggerParkExpansionConfirmationView.h"
#include "game/ParkHub/ParkHubCamera.h"
#include "game/ParkHub/ParkHubPlace.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Scenario/ScenarioRewardRecapView.h"
#include "game/Scenario/ScenariosDatabase.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// Instead of the one that stands: also the touches on the map, and how far the strip goes.
void ParkHubManager::Initialize() {
    InputSystem::Events().onTap.Add({this, &ParkHubManager::OnTap});
    const std::vector<ParkHubPlace*> scenarios = ParkHubPlace::FindScenarios();
    // The places come sorted by number, so the last one sets the right end. Without places the
    // camera keeps the limits it has.
    if (ParkHubCamera* const camera = CameraUtils::GetParkHubCamera(); camera && !scenarios.empty())
        camera->SetCameraLimit(scenarios.back()->Host().Position().x);
    EventSystem::Dispatch<GameStateEvent::ParkHubEntered>();
    EventSystem::Dispatch<TutorialEvent::Tutorial>(std::string("ParkHub"));
    EventSystem::Dispatch<TutorialEvent::Tutorial>(std::string("ScenarioHub"));
}

void ParkHubManager::Dispose() { InputSystem::Events().onTap.Remove({this, &ParkHubManager::OnTap}); }

void ParkHubManager::OnTap(engine::Vector2 position) {
    // Taps count only while the camera rests, and not in a detail. On the map only places without
    // a scenario number answer, on the strip only those with one.
    const ParkHubPlace* const place = isCameraMoving || state == ParkHubState::ScenarioDetail ? nullptr : ParkHubPlace::FindAt(position);
    if (!place) return;
    if (state == ParkHubState::ParkHub && place->scenario < 0) ParkHubMarkerTapped(place->park);
    if (state == ParkHubState::ScenarioSelection && place->scenario >= 0) OpenScenarioDetail(static_cast<ScenarioType>(place->scenario));
}

int32_t ParkHubManager::GetRequiredLevel(ParkHubMarkers marker) {
    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    if (!requirements) return 0;
    // Corporations are asked only if their manager exists; otherwise the challenge park gets 0, as
    // the main park does.
    return marker == ParkHubMarkers::WaterPark      ? requirements->GetWaterparkPlayerLevelRequirement()
           : marker == ParkHubMarkers::ScenarioPark ? requirements->GetScenarioPlayerLevelRequirement()
           : marker == ParkHubMarkers::CorpChallengePark && CorporationManager::HasInstance()
               ? CorporationManager::Instance()->Rules().details.playerLevel
               : 0;
}

bool ParkHubManager::CanOpen(ParkHubMarkers marker) const {
    switch (marker) {
        case ParkHubMarkers::MainPark:
            // Also when the device cannot load it: ParkHubMarkerTapped checks that later and
            // explains it in a dialog.
            return true;
        case ParkHubMarkers::WaterPark:
            return Account::Instance()->CanAccessWaterpark();
        case ParkHubMarkers::ScenarioPark:
            return Account::Instance()->CanAccessScenario();
        case ParkHubMarkers::CorpChallengePark:
            return CorporationManager::AreCorporationsUnlocked();  // who comes without a challenge hears why not
        default:
            return false;
    }
}

void ParkHubManager::ParkHubMarkerTapped(ParkHubMarkers marker) {
    // Signs call this directly, past the checks in OnTap, so the flight is checked here too.
    if (isLeaving || isCameraMoving) return;
    if (!CanOpen(marker)) {
        const int32_t level = GetRequiredLevel(marker);
        // Only a missing level is worth a message. A park from level 12 tells a player at level 9
        // about the 12; a player at 12 for whom it is still closed sees nothing, and the tap ends
        // here.
        if (level > Account::GetPlayerLevel())
            GameWarningMessageView::ShowGameWarningMessage(engine::Format(Localized("park_hub__locked"), level),
                                                           GameWarningMessageType::Normal);
        return;
    }
    if (marker == ParkHubMarkers::WaterPark) return OpenWaterPark();
    if (marker == ParkHubMarkers::ScenarioPark) return OpenScenarioSelection();
    if (marker == ParkHubMarkers::CorpChallengePark) return static_cast<void>(engine::StartTask(CorpChallengeService::EnterPark()));
    // Only the main park is left by now, since CanOpen refuses None and unknown markers.
    if (SystemManager::Instance()->IsAllowedToLoadMainPark()) return OpenMainPark();
    GameDialog::Notice("park_hub__too_big__title", "park_hub__too_big__message")->Show(View::BiggerParkLockedDialogView);
}

void ParkHubManager::FlyTo(ParkHubState newState, const engine::Vector3& place, float seconds) {
    ParkHubCamera* const camera = CameraUtils::GetParkHubCamera();
    // A dropped flight leaves the state as it was, and no listener is called.
    if (!camera || isCameraMoving) return;
    const bool isDetail = newState == ParkHubState::ScenarioDetail;
    state = newState;
    // Set before the flight begins, because OnArrived clears it. The other way round, a flight
    // that ended at once would leave it set and the map would stay deaf.
    isCameraMoving = true;
    camera->LockMovement(true);
    camera->SetDestinationPosition(place, seconds, {}, {this, &ParkHubManager::OnArrived}, isDetail);
    onStateChanged();
}

void ParkHubManager::OnArrived() {
    isCameraMoving = false;
    // Only the strip can be dragged; the map and a detail stay locked after arrival.
    CameraUtils::GetParkHubCamera()->LockMovement(state != ParkHubState::ScenarioSelection);
    // The tutorial's steps end with the arrival, not with the tap that led there.
    if (state == ParkHubState::ScenarioSelection) TutorialManager::FinishStepWaitingFor("PointScenarios");
    if (state == ParkHubState::ScenarioDetail) TutorialManager::FinishStepWaitingFor("PointScenario1");
    onStateChanged();
}

void ParkHubManager::OpenScenarioSelection() {
    const ParkHubCamera* const camera = CameraUtils::GetParkHubCamera();
    const std::vector<ParkHubPlace*> places = ParkHubPlace::FindScenarios();
    if (!camera || places.empty()) return;
    const ScenarioType active = ScenarioManager::GetCurrentId();
    const bool fromMap = state == ParkHubState::ParkHub;
    // Back from a detail, the camera looks for the scenario shown last. From the map it looks for
    // the one that is played, and without one for the first with a result below 0: results of 2,
    // 0, -1, -1 lead to the third place.
    const auto shown = std::ranges::find_if(places, [&](const ParkHubPlace* place) {
        const auto id = static_cast<ScenarioType>(place->scenario);
        if (!fromMap) return id == shownScenario;
        return active == ScenarioType::None ? ScenarioManager::GetResult(id) < 0 : id == active;
    });
    // If none fits, for example because all are finished, it goes to the last place; the check
    // above makes sure there is one.
    const float x = (shown == places.end() ? places.back() : *shown)->Host().Position().x;
    // Clamped to the range of the drag, so that a drag begun there does not jump. The zeros are
    // ignored for a flight that is not to a marker.
    FlyTo(ParkHubState::ScenarioSelection, {camera->ClampToLimit(x), 0, 0},
          fromMap ? ParkHubCamera::CameraTweenTime : ParkHubCamera::CameraTweenTimeShort);
}

void ParkHubManager::OpenScenarioDetail(ScenarioType scenario) {
    const std::vector<ParkHubPlace*> places = ParkHubPlace::FindScenarios();
    const auto place = std::ranges::find(places, static_cast<int32_t>(scenario), &ParkHubPlace::scenario);
    // The flight is checked here as well as in FlyTo, because shownScenario would otherwise change
    // while the camera goes elsewhere. Numbers past either end of the strip stop here too.
    if (isCameraMoving || place == places.end() || !ScenariosDatabase::GetScenarioDataByID((*place)->scenario)) return;
    shownScenario = scenario;
    FlyTo(ParkHubState::ScenarioDetail, (*place)->Host().Position(), ParkHubCamera::CameraTweenTimeShort);
}

void ParkHubManager::GoBackToParkHUB() {
    if (const ParkHubCamera* const camera = CameraUtils::GetParkHubCamera())
        FlyTo(ParkHubState::ParkHub, camera->CameraStartingPosition(), ParkHubCamera::CameraTweenTime);
}

bool ParkHubManager::GoBack() {
    if (state == ParkHubState::ParkHub) return false;
    // Either step may be dropped by FlyTo during a flight; the answer is true all the same.
    state == ParkHubState::ScenarioDetail ? OpenScenarioSelection() : GoBackToParkHUB();
    return true;
}

void ParkHubManager::SelectScenario(ScenarioType scenario) {
    if (isLeaving) return;
    ScenarioManager::Instance()->StartScenario(scenario);
    // If no scenario stands after the start, the map stays open and another one can be chosen.
    if (ScenarioManager::Instance()->currentScenario) LoadPark(GameStatusEnum::Scenario);
}

void ParkHubManager::AskForBiggerPark() {
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::BiggerParkExpansionConfirmation});
}
void ParkHubManager::OpenBigParkPreview() {
    // Closes the view alone: isLeaving stays unset and ParkHubExited is not sent.
    ViewManager::Instance().CloseIfOpen(View::ParkHubView);
    const std::string account = RequirementPerFeatureManager::Instance()->GetPreviewPlayFabId(GameFeatureEnum::BigPark);
    BigParkConverter::Instance()->LoadTitleDataPreview(account);
}

void ParkHubManager::LoadPark(GameStatusEnum parkType) {
    // Leave does not tell whether it did anything, so a second call has to be stopped here before
    // it reaches ParkManager.
    if (isLeaving) return;
    Leave();
    ParkManager::LoadPark(parkType);
}

// The main HUD goes with its view.
void ParkHubManager::Leave() {
    // Test and mark in one step, so the event goes out once per manager. Without a manager there
    // is nothing to leave.
    if (!HasInstance() || std::exchange(Instance()->isLeaving, true)) return;
    EventSystem::Dispatch<GameStateEvent::ParkHubExited>();
    ViewManager::Instance().CloseIfOpen(View::ParkHubView);
    ModalPanelsManager::Instance()->CloseDisplay(View::ScenarioRewardRecapView);  // the next map asks again
}

}  // namespace Kelvane::Orvo
