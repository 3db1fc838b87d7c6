#pragma once
#include "game/AI/PeepTypes.h"
#include "game/Simulation/SimulationTypes.h"

namespace Kelvane::Orvo {

// A guest's age and the rides it likes.
struct PeepCategory {
    PeepCategory() = default;
    explicit PeepCategory(PeepAgeProfileTypeEnum profileType);

    PeepAgeProfileTypeEnum profileType = PeepAgeProfileTypeEnum::None;
    PeepAge age = PeepAge::Kid;
    RidePreferenceEnum ridePreference = RidePreferenceEnum::Low;
};

// Who a guest is.
struct PeepProfile {
    PeepCategory peepCategory;
    float priceRatioTolerance = 1;
    FoodTypeEnum foodPreference = FoodTypeEnum::None;
};

}  // namespace Kelvane::Orvo
