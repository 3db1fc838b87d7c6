#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The kinds of park that stand on the hub's map.
enum class ParkHubMarkers : int32_t { None, MainPark, ScenarioPark, WaterPark, ScenarioEventPark, CorpChallengePark };

// What the hub's camera looks at: the map, the strip of the scenarios, or one of them.
enum class ParkHubState : int32_t { ParkHub, ScenarioSelection, ScenarioDetail };

}  // namespace Kelvane::Orvo
