/*
 * Fills and drives the interface that lies over the hub's map. TransitionIn hooks Refresh to the
 * managers whose changes matter here, adds a sign for each scenario, and then calls Refresh, which
 * works out from the hub's state what is shown. The button handlers pass the tap on to a manager
 * and leave the display alone. TransitionOut closes the HUD that TransitionIn has opened.
 */
#include "game/ParkHub/ParkHubView.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Button.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Core/Time/Timer.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/DailyLogin/DailyLoginManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubPlace.h"
#include "game/ParkHub/ParkHubScenarioPanel.h"
#include "game/ParkHub/ParkHubSign.h"
#include "game/Player/Account.h"
#include "game/Scenario/ScenarioGoalsPanel.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Scenario/ScenarioMedalsValuesPanel.h"
#include "game/Scenario/ScenarioRewardRecapView.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(ParkHubView, parkSigns, scenarioSigns, backButton, medalsButton, welcomeBanner, dailyLoginBanner, scenarioDetails)
REFLECT_BASE(ParkHubView, BaseView)
REFLECT_OPERATIONS(ParkHubView, UI_BackToParkHUB, UI_OpenMedalsDetails, UI_EnterMainPark)

static constexpr int32_t LESSON_ON_MAP = 64;

void ParkHubView::TransitionIn() {
    // All of these lead to the same Refresh. It reads everything anew from the managers and keeps
    // nothing itself, so it may run any number of times and in any order.
    if (ParkHubManager* const hub = ParkHubManager::Instance()) hub->onStateChanged.Add({this, &ParkHubView::Refresh});
    ScenarioManager::Instance()->onChanged.Add({this, &ParkHubView::Refresh});
    if (CorpChallengeService::HasInstance()) CorpChallengeService::Instance()->onChanged.Add({this, &ParkHubView::Refresh});
    if (DailyLoginManager* const gifts = DailyLoginManager::Instance()) gifts->onChanged.Add({this, &ParkHubView::Refresh});
    // Signs of scenarios have no template to name their place, so each is told its own here,
    // before the first Refresh reaches it.
    if (scenarioSigns)
        for (ParkHubPlace* const place : ParkHubPlace::FindScenarios())
            if (auto* const sign = scenarioSigns->Add<ParkHubSign>()) sign->Show(*place);
    const engine::DateTime now = TimeManager::Instance().GetDateTime();
    // A timer is needed while a research still runs: with 90 seconds left, Refresh comes again
    // after 90 seconds. A date that is missing or past gets none.
    if (const auto research = Account::Instance()->GetDate(&AccountSaveData::scenarioResearchTimeDone); research && *research > now) {
        researchTimer = Timer::CreateTimer(this, &ParkHubView::Refresh, *research - now);
        researchTimer->StartGameplayTimer();
    }
    BaseView::TransitionIn();
    MainHUDView::OpenMainHUDView(UpdateViewCommand::ChangeToParkHubLayout);
    TutorialManager::CompleteSequence(LESSON_ON_MAP);  // the player has found it
    Refresh();
    if (ScenarioManager::Instance()->IsReadyToClaim())
        ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::ScenarioRewardRecapView});
}

void ParkHubView::Refresh() {
    const ParkHubManager* const hub = ParkHubManager::Instance();
    if (!hub) return;  // the player has left the map
    const ParkHubState shown = hub->State();
    // While the camera moves, neither this nor isOnStrip holds, so signs, banners and buttons stay
    // hidden until it rests. The details further down go by the state alone.
    const bool isOnMap = shown == ParkHubState::ParkHub && !hub->IsCameraMoving();
    const bool isOnStrip = shown == ParkHubState::ScenarioSelection && !hub->IsCameraMoving();
    SetShown(parkSigns, isOnMap);
    SetShown(scenarioSigns, isOnStrip);
    if (backButton) backButton->SetWantsToBeEnabled(isOnStrip);
    SetShown(medalsButton, isOnStrip);
    const DailyLoginManager* const gifts = DailyLoginManager::Instance();
    // Without a manager there is no gift, and the welcome banner gets the place.
    const bool hasGift = gifts && gifts->IsAvailable() && gifts->GetClaimableRewardsCount() > 0;
    SetShown(welcomeBanner, isOnMap && !hasGift);  // in the same place
    SetShown(dailyLoginBanner, isOnMap && hasGift);
    // Hidden signs are refreshed too, so that they are up to date when they appear.
    for (ParkHubSign* const sign : Host().GetAllBelow<ParkHubSign>(engine::Inactive::Include)) sign->Refresh();

    SetShown(scenarioDetails, shown == ParkHubState::ScenarioDetail);
    // Told again at each Refresh while it is open, so that a change in the scenario gets through.
    if (scenarioDetails && shown == ParkHubState::ScenarioDetail) scenarioDetails->Show(hub->ShownScenario());
}

void ParkHubView::UI_BackToParkHUB() { ParkHubManager::Instance()->GoBackToParkHUB(); }

void ParkHubView::UI_EnterMainPark() {
    DailyLoginManager::Instance()->TellOfGifts();
    ParkHubManager::Instance()->ParkHubMarkerTapped(ParkHubMarkers::MainPark);
}

void ParkHubView::UI_OpenMedalsDetails() {
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::ScenarioMedalsValuesPanel});
}

void ParkHubView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // The HUD is a view of its own and would stay open if this one merely went out.
    ViewManager::Instance().CloseIfOpen(View::MainHUDView);
    BaseView::TransitionOut(std::move(onOutComplete));
}

}  // namespace Kelvane::Orvo
