/*
 * Registers LevelUpViewEvent and its value by name for reflection.
 */
#include "game/Player/LevelUpViewTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::LevelUpViewEvent, Closed)
