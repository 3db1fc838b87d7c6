/*
 * Registers the names of the scenario enums with the engine's reflection, so that values and their
 * names can be matched.
 */
#include "game/Scenario/ScenarioManagerTypes.h"

#include "engine/records/Enum.h"

// These lists repeat the enumerators from the header by hand: whoever adds or renames one there
// must do the same here.
REFLECT_ENUM(Kelvane::Orvo::ScenarioType, None, ScenarioSmallBuildings, ScenarioNoPriceChange, ScenarioNoDecoration, ScenarioPathMax,
             ScenarioFreeRides, ScenarioFoodFair, ScenarioEden, ScenarioGardenPark, ScenarioFunOverFood, ScenarioUtilitarianism,
             ScenarioCementedPaths, ScenarioMiniCoasterCanopy, ScenarioSmallMarvel, ScenarioLongBuffet, ScenarioSmallButDurable,
             ScenarioLargerThanLife)
REFLECT_ENUM(Kelvane::Orvo::TwistEnum, None, NoPriceChange, NoPriceBonusOver1, PathMax, HygieneMalus, NauseaBonus, NoPath, FoodMalus,
             BuildingHygieneMalus, BuildingFoodMalus, FreeRides, UnbreakableRides, RideCapacityMalus)
REFLECT_ENUM(Kelvane::Orvo::ScenarioStatus, Idle, InProgress, Completed)
REFLECT_ENUM(Kelvane::Orvo::ScenarioProgress, ComingSoon, New, Played, OnGoing, ResearchDone, Completed)
