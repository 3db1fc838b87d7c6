#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The scenarios, by their rows' names.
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

}  // namespace Kelvane::Orvo
