/*
 * Makes the rows of what players and devices need for a feature known to reflection and to the
 * game's tables.
 */
#include "game/Player/FeatureRequirementData.h"

REFLECT(Kelvane::Orvo::PlayerRequirementPerFeatureData, gameFeature, hasBigPark, playerLevel, parkValue, parkExtensionBought)
REFLECT_ROW(Kelvane::Orvo::PlayerRequirementPerFeatureData)
REFLECT(Kelvane::Orvo::DeviceRequirementPerFeature, gameFeature, memoryInGigabytes, fps, fpsSamplingTime)
REFLECT_ROW(Kelvane::Orvo::DeviceRequirementPerFeature, .table = "DeviceRequirementPerFeature")
