/*
 * Makes the entity events known to the engine's reflection by the names of their enumerators.
 */
#include "game/Park/Entities/ParkEntityTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::EntityEvent, EntityRemoved, EntityAdded, EntityMoved, EntityPositionCancelled, EntityPositionChanged,
             ModifierAdded, ModifierRemoved, Selected, SubCardInstalled, SubCardUninstalled, Unselected)
