#include "game/Player/FeatureDatabase.h"

REFLECT(Kelvane::Orvo::FeatureProgressionData, identificationName, description, unlockLevel, spriteName, requiredFeature)
REFLECT_ROW(Kelvane::Orvo::FeatureProgressionData, .table = "FeatureProgression")
