#include "game/Cardulum/Cards/ModifierStat.h"

REFLECT(Kelvane::Orvo::ModifierStat, modifierId, name, sprite, description, modificationType, inputValue, modifierGroup, isGlobalParkBonus,
        level, andConditionIds, orConditionIds, affectedStat)
REFLECT_ROW(Kelvane::Orvo::ModifierStat, .table = "StatModifier")
