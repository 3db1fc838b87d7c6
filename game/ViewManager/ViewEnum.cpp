/*
 * Registers every view name with the reflection, from the shared list.
 */
#include "game/ViewManager/ViewEnum.h"

#include "engine/records/Enum.h"

#define V(name) name,
REFLECT_ENUM(Kelvane::Orvo::ViewEnum, ORVO_VIEWS(V))
