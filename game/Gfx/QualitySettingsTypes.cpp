/*
 * Gives reflection the names of the quality levels.
 */
#include "game/Gfx/QualitySettingsTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::QualityLevel, Low, Medium, High, SettingsCount)
