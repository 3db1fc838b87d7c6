#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// Where the player is. Saves keep the number as the place of the last visit, analytics sends the name.
enum class GameStatusEnum : int32_t { None, ParkHub, MainPark, Scenario, FriendParkVisit, WaterPark, CorpChallenge };

// The places that a table row is meant for.
enum class GameContextEnum : int32_t { None, ParkHub, MainPark, Scenarios, WaterPark };

}  // namespace Kelvane::Orvo
