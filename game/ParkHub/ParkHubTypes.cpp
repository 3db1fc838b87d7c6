/*
 * Registers the names of both hub enums with reflection, in their declared order.
 */
#include "game/ParkHub/ParkHubTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::ParkHubMarkers, None, MainPark, ScenarioPark, WaterPark, ScenarioEventPark, CorpChallengePark)
REFLECT_ENUM(Kelvane::Orvo::ParkHubState, ParkHub, ScenarioSelection, ScenarioDetail)
