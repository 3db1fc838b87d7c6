/*
 * Registers the loading screens' names with the engine's reflection, in enum order.
 */
#include "game/Loading/LoadingScreenEnum.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::LoadingScreenEnum, None, Default, PostSplashScreen, MainPark, WaterPark, Scenarios, BiggerParkConversion,
             VisitingFriendPark)
