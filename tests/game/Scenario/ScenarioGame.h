#pragma once
#include "game/Scenario/ScenarioManagerTypes.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {

class ScenarioManager;

// A player who is good enough for the scenarios, on the map between the parks and in theirs.
class ScenarioGame : public EditorTest {
protected:
    static ScenarioManager& Scenarios();
    void OpenMap();
    // By touches: over the strip and the scenario's panel into its park. From the map.
    void Enter(ScenarioType scenario = ScenarioType::ScenarioSmallBuildings);
    // So many goals ask for no more than what there is, and are reached within a second.
    void ReachGoals(size_t count);
    void GoHome();  // by the button that ends the scenario early, to the screen that pays it
    bool PassUntilOnMap();
};

}  // namespace Kelvane::Orvo
