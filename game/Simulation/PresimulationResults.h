#pragma once
#include <cstdint>

#include "game/Simulation/SimulationTypes.h"

namespace Kelvane::Orvo {

// What a run of the simulation comes to. Satisfactions go from 0 to 100.
struct PresimulationResults {
    int32_t peepGeneration = 0, parkCapacity = 0;  // the guests in the park, and how many it can hold
    float foodSatisfaction = 0, funSatisfaction = 0, hygieneSatisfaction = 0;
    float parkSatisfaction = 0;                                 // the mean of the three
    float revenuePerHourMax = 0, revenuePerHourMin = -1;        // of a building; -1 without any
    FoodTypeEnum lackOfDiversityFoodType = FoodTypeEnum::None;  // the least served one; Invalid when one is missing altogether
};

}  // namespace Kelvane::Orvo
