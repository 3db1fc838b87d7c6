#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The kinds of park that stand on the hub's map.
enum class ParkHubMarkers : int32_t { None, MainPark, ScenarioPark, WaterPark, ScenarioEventPark, CorpChallengePark };

// What the hub's camera looks at.
enum class ParkHubState : int32_t { ParkHub, ScenarioSelection, ScenarioDetail };

// What the hub's view is told when the camera flies or has arrived.
struct ScenarioDetailParameters {
    int32_t scenarioID = 0;
    bool isCameraInMovement = false;
    ParkHubState currentState{};
    bool shouldRefresh = false;  // only the open details
};

}  // namespace Kelvane::Orvo
