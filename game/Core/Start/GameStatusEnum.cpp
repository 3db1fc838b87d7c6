/*
 * Registers the names of the place and context enums for reflection, in the header's order.
 */
#include "game/Core/Start/GameStatusEnum.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::GameStatusEnum, None, ParkHub, MainPark, Scenario, FriendParkVisit, WaterPark, CorpChallenge, BigParkPreview)
REFLECT_ENUM(Kelvane::Orvo::GameContextEnum, None, ParkHub, MainPark, Scenarios, WaterPark)
