#pragma once
#include <cstdint>

#include "engine/records/Reflect.h"
#include "game/Core/Start/FeatureTypes.h"

namespace Kelvane::Orvo {

// What a player needs for a feature.
struct PlayerRequirementPerFeatureData {
    REFLECTED;
    GameFeatureEnum gameFeature{};
    bool hasBigPark = false;
    int32_t playerLevel = 0;
    uint64_t parkValue = 0;
    int32_t parkExtensionBought = 0;
};

// What a device needs for a feature.
struct DeviceRequirementPerFeature {
    REFLECTED;
    GameFeatureEnum gameFeature{};
    float memoryInGigabytes = 0;
    int32_t fps = 0, fpsSamplingTime = 0;
};

}  // namespace Kelvane::Orvo
