/*
 * Registers the names of the seasonal enums' values for reflection, so a value added to an enum is
 * added here too.
 */
#include "game/Seasonal/SeasonalTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::SeasonalEvent, EnableSeasonal, DisableSeasonal, SeasonUpdated)
REFLECT_ENUM(Kelvane::Orvo::SeasonalMiniGameEvent, RewardClaimed, EntertainerCollected)
REFLECT_ENUM(Kelvane::Orvo::SeasonalViewEvent, Closed)
REFLECT_ENUM(Kelvane::Orvo::SeasonalObjectiveEnum, None, MissionCompleted, CardUpgraded)
