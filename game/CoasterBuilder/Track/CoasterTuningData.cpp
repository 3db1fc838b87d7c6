/*
 * Makes four tuning structs known to reflection and binds each to the table that its rows come
 * from. Reflection knows a member by the name listed here, so a member that is added, renamed or
 * removed in the header has to be changed here as well. Only the camera's unlock level sets
 * zeroWhenMissing.
 */
#include "game/CoasterBuilder/Track/CoasterTuningData.h"

// The names stand in the order of the header, which makes the two lists easy to compare. Most are
// pairs of a target and its threshold; the others are limits and settings of their own.
REFLECT(Kelvane::Orvo::CoasterLimitationData, coasterType, minSpeedOutsideStation, minSpeedInsideStation, percentOnTrackToReachMinSpeed,
        percentOnTrackToRemoveMinSpeed, timeToWaitInStationInSeconds, maxHeight, maxBank, targetInversion, inversionThreshold, targetDrop,
        dropThreshold, targetAirTime, airTimeThreshold, targetSpeed, speedThreshold, targetHeight, heightThreshold, targetBank,
        bankThreshold, targetLength, lengthThreshold, targetDuration, durationThreshold, maxLength, maximumNumberTrains,
        minDistanceBetweenTrains, distanceToRemoveNodes, distanceToAddNodes, waterFriction, useHorizontalPosts)
REFLECT_ROW(Kelvane::Orvo::CoasterLimitationData, .table = "CoasterLimitation")
REFLECT(Kelvane::Orvo::CoasterSimulationEINValuesData, underAverageSpeed, onAverageSpeed, overAverageSpeed, underAverageHeight,
        onAverageHeight, overAverageHeight, underAverageBank, onAverageBank, overAverageBank, underAverageLength, onAverageLength,
        overAverageLength, underAverageDuration, onAverageDuration, overAverageDuration, underAverageAirTime, onAverageAirTime,
        overAverageAirTime, underAverageInversion, onAverageInversion, overAverageInversion, underAverageDrop, onAverageDrop,
        overAverageDrop)
REFLECT_ROW(Kelvane::Orvo::CoasterSimulationEINValuesData, .table = "SimulationEINValues")
REFLECT(Kelvane::Orvo::SpeedFakingData, SpeedPerDeltaV, FrictionFactor, FlatFriction)
REFLECT_ROW(Kelvane::Orvo::SpeedFakingData, .table = "SpeedFaking")
REFLECT(Kelvane::Orvo::CoasterCameraLevelUnlock, unlockLevel)
REFLECT_ROW(Kelvane::Orvo::CoasterCameraLevelUnlock, .table = "CoasterCamLevelUnlock", .zeroWhenMissing = true)
