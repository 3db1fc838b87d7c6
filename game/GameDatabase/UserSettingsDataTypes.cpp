/*
 * Registers the names of both DatabaseSource values for the engine's reflection.
 */
#include "game/GameDatabase/UserSettingsDataTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::DatabaseSource, Embedded, Online)
