/*
 * Reflects the three kinds of short message by name.
 */
#include "game/ViewManager/GameWarningMessageViewTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::GameWarningMessageType, Normal, Warning, Error)
