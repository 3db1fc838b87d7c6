/*
 * Takes a scenario through the buttons a player would touch, from the map into its park and back.
 * OpenMap comes first, Enter expects the map on the screen, and ReachGoals and GoHome work on the
 * scenario that Enter has left running. An ASSERT in one of these helpers ends that helper only,
 * so the test that called it still goes on.
 */
#include "tests/game/Scenario/ScenarioGame.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Account.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioGoalView.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Scenario/ScenarioRewardRecapView.h"
#include "game/ViewManager/GameDialogView.h"

namespace Kelvane::Orvo {

ScenarioManager& ScenarioGame::Scenarios() { return *ScenarioManager::Instance(); }

void ScenarioGame::OpenMap() {
    Open();
    Account::Instance()->playerLevel = 20;
    GoToHub();
}

void ScenarioGame::Enter(ScenarioType scenario) {
    TapElement(View::ParkHubView, "scenariosButton");
    Pass(2);
    // The camera has flown to the one that is played, or else to the first that was never finished.
    // From there the panel leads to the others.
    const auto first = Scenarios().currentScenario ? Scenarios().currentScenario->id : ScenarioType::ScenarioSmallBuildings;
    ParkHubManager& hub = *ParkHubManager::Instance();
    hub.OpenScenarioDetail(first);
    Pass(1);
    // The types are compared by their number: from 0 to 2 takes two taps on nextButton, and a
    // smaller number is reached by previousButton.
    while (hub.ShownScenario() != scenario) {
        const ScenarioType before = hub.ShownScenario();
        TapElement(View::ParkHubView, before < scenario ? "nextButton" : "previousButton");
        Pass(1);
        // Without this a button that does nothing would keep the loop running for ever.
        ASSERT_NE(hub.ShownScenario(), before);
    }
    // Read before the tap, because afterwards a new run and a resumed one both have a current
    // scenario.
    const bool isNew = !Scenarios().currentScenario;
    TapElement(View::ParkHubView, "playButton");
    ASSERT_TRUE(PassUntilInPark());
    Pass(1);
    PassCelebrations();  // of a scenario before
    const auto isTold = [] { return IsOpen(View::ScenarioSummaryPopupView); };
    EXPECT_EQ(isNew ? PassUntil(isTold, 6) : isTold(), isNew) << "the first visit begins with what it is about";
    PassOverNews();
    Pass(0.5);
    ASSERT_TRUE(SystemManager::IsPlayingScenario());
}

void ScenarioGame::ReachGoals(size_t count) {
    // Indexes the goals unchecked, so count must not be larger than their number.
    for (size_t i = 0; i < count; ++i)
        for (GoalCriteria& criterion : Scenarios().currentScenario->goals[i].listOfGoalCriteria) criterion.goal = 0;
    Pass(1.5);
}

void ScenarioGame::GoHome() {
    TapElement(View::MainHUDView, "scenarioGoalsButton");
    Pass(0.5);
    Picture("ScenarioGoalsReached");
    TapElement(View::ScenarioGoalView, "earlyClaimButton");
    Pass(0.5);
    TapElement(View::GameDialogView, "acceptButton");
    ASSERT_TRUE(PassUntilOnMap());
}

bool ScenarioGame::PassUntilOnMap() { return PassUntil(&IsInHub); }

}  // namespace Kelvane::Orvo
