/*
 * Makes the settings for guest generation readable as records: the general numbers, the weights of
 * food preferences and those of the age profiles. Each kind of row is tied to a table of its own.
 */
#include "game/AI/PeepGenerationData.h"

REFLECT(Kelvane::Orvo::PeepGenerationData, generationRatio, basePeepGeneration, maxVisiblePeeps, visiblePeepsRatio, maxPeepGeneration,
        maxPeepsInPark, notInRideFactor, presimPeepsThreshold)
REFLECT_ROW(Kelvane::Orvo::PeepGenerationData, .table = "PeepGeneration")
REFLECT(Kelvane::Orvo::PeepGenerationFoodPreferenceData, foodPrefValue, foodPrefWeight)
REFLECT_ROW(Kelvane::Orvo::PeepGenerationFoodPreferenceData, .table = "PeepGenerationFoodPref")
REFLECT(Kelvane::Orvo::PeepGenerationProfileData, profileValue, profileWeight)
REFLECT_ROW(Kelvane::Orvo::PeepGenerationProfileData, .table = "PeepGenerationProfile")
