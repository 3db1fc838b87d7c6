#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

// What a coaster type allows, the layout that it aims at, and what its trains and supports do.
struct CoasterLimitationData {
    REFLECTED;
    CoasterTypeEnum coasterType{};
    float minSpeedOutsideStation = 0, minSpeedInsideStation = 0, percentOnTrackToReachMinSpeed = 0, percentOnTrackToRemoveMinSpeed = 0;
    int32_t timeToWaitInStationInSeconds = 0, maxHeight = 0;
    float maxBank = 0, targetInversion = 0, inversionThreshold = 0;
    int32_t targetDrop = 0, dropThreshold = 0;
    float targetAirTime = 0, airTimeThreshold = 0, targetSpeed = 0, speedThreshold = 0;
    int32_t targetHeight = 0, heightThreshold = 0;
    float targetBank = 0, bankThreshold = 0, targetLength = 0, lengthThreshold = 0, targetDuration = 0, durationThreshold = 0;
    float maxLength = 0;
    int32_t maximumNumberTrains = 0;
    float minDistanceBetweenTrains = 0, distanceToRemoveNodes = 0, distanceToAddNodes = 0, waterFriction = 0;
    bool useHorizontalPosts = false;
};

// The points for a layout that lies below, at or above what its coaster type aims at. The first row of the table gives the points of
// excitement, the second those of intensity, the third those of nausea.
struct CoasterSimulationEINValuesData {
    REFLECTED;
    int32_t underAverageSpeed = 0, onAverageSpeed = 0, overAverageSpeed = 0;
    int32_t underAverageHeight = 0, onAverageHeight = 0, overAverageHeight = 0;
    int32_t underAverageBank = 0, onAverageBank = 0, overAverageBank = 0;
    int32_t underAverageLength = 0, onAverageLength = 0, overAverageLength = 0;
    int32_t underAverageDuration = 0, onAverageDuration = 0, overAverageDuration = 0;
    int32_t underAverageAirTime = 0, onAverageAirTime = 0, overAverageAirTime = 0;
    int32_t underAverageInversion = 0, onAverageInversion = 0, overAverageInversion = 0;
    int32_t underAverageDrop = 0, onAverageDrop = 0, overAverageDrop = 0;
};

// How trains gain and lose speed.
struct SpeedFakingData {
    REFLECTED;
    float SpeedPerDeltaV = 0, FrictionFactor = 0, FlatFriction = 0;
};

// The player level from which coasters can be ridden along.
struct CoasterCameraLevelUnlock {
    REFLECTED;
    int32_t unlockLevel = 0;
};

}  // namespace Kelvane::Orvo
