#pragma once
#include <cstdint>

#include "engine/records/Reflect.h"
#include "game/AI/PeepTypes.h"
#include "game/Simulation/SimulationTypes.h"

namespace Kelvane::Orvo {

// How many guests come to the park and how many of them are seen.
struct PeepGenerationData {
    REFLECTED;
    float generationRatio = 0;
    int32_t basePeepGeneration = 0, maxVisiblePeeps = 0;
    float visiblePeepsRatio = 0;
    int32_t maxPeepGeneration = 0, maxPeepsInPark = 0;
    float notInRideFactor = 0, presimPeepsThreshold = 0;
};

// How often new guests like a kind of food.
struct PeepGenerationFoodPreferenceData {
    REFLECTED;
    FoodTypeEnum foodPrefValue{};
    float foodPrefWeight = 0;
};

// How often new guests have a profile of age and courage.
struct PeepGenerationProfileData {
    REFLECTED;
    PeepAgeProfileTypeEnum profileValue{};
    float profileWeight = 0;
};

}  // namespace Kelvane::Orvo
