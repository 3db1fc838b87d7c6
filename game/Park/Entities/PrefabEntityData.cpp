/*
 * Describes the template record's fields and its table to the engine's reflection.
 */
#include "game/Park/Entities/PrefabEntityData.h"

REFLECT(Kelvane::Orvo::PrefabEntityData, identification, identificationName, oldId)
REFLECT_ROW(Kelvane::Orvo::PrefabEntityData, .table = "PrefabEntity")
