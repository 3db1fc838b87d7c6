/*
 * Registers the inventory's events and their names for enum reflection.
 */
#include "game/Cardulum/Cards/CardInventoryTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::CardInventoryEvent, CardAdded, CardUpgraded)
