/*
 * Lists the value of CardDatabaseEvent for the engine's enum reflection.
 */
#include "game/Cardulum/Cards/CardDatabaseTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::CardDatabaseEvent, CardsAdded)
