/*
 * Lists the enumerators by name for the reflection system.
 */
#include "game/Gfx/DayNightCycleControllerTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::DayNightState, Sunrise, Day, Sunset, Night)
REFLECT_ENUM(Kelvane::Orvo::NatureEvents, DayNightTimeChanged)
