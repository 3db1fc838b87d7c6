#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The scenarios, by their rows' names. The number is also the row's place in ScenariosDatabase.
enum class ScenarioType : int32_t {
    None = -1,
    ScenarioSmallBuildings,
    ScenarioNoPriceChange,
    ScenarioNoDecoration,
    ScenarioPathMax,
    ScenarioFreeRides,
    ScenarioFoodFair,
    ScenarioEden,
    ScenarioGardenPark,
    ScenarioFunOverFood,
    ScenarioUtilitarianism,
    ScenarioCementedPaths,
    ScenarioMiniCoasterCanopy,
    ScenarioSmallMarvel,
    ScenarioLongBuffet,
    ScenarioSmallButDurable,
    ScenarioLargerThanLife
};

// The special rules of a scenario; tables give their names.
enum class TwistEnum : int32_t {
    None,
    NoPriceChange,
    NoPriceBonusOver1,
    PathMax,
    HygieneMalus,
    NauseaBonus,
    NoPath,
    FoodMalus,
    BuildingHygieneMalus,
    BuildingFoodMalus,
    FreeRides,
    UnbreakableRides,
    RideCapacityMalus
};

// Of a run. Completed: its time is over, or the player has ended it; it waits to be claimed.
enum class ScenarioStatus : int32_t { Idle, InProgress, Completed };

// How a scenario stands for the player, as its sign on the map tells.
enum class ScenarioProgress : int32_t { ComingSoon, New, Played, OnGoing, ResearchDone, Completed };

}  // namespace Kelvane::Orvo
