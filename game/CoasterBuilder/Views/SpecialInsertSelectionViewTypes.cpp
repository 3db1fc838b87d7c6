/*
 * Registers the three kinds of card with the engine's reflection.
 */
#include "game/CoasterBuilder/Views/SpecialInsertSelectionViewTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::ViewCardType, SPECIAL_INSERTS, TRAIN_MODIFIERS, STATION_MODIFIERS)
