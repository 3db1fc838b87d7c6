/*
 * Ties the modifier rows to their table and reads the strength for a card level.
 */
#include "game/Cardulum/Cards/ModifierStat.h"

#include "game/Cardulum/Cards/BaseCardData.h"

REFLECT(Kelvane::Orvo::ModifierStat, modifierId, name, sprite, description, modificationType, inputValue, modifierGroup, isGlobalParkBonus,
        level, andConditionIds, orConditionIds, affectedStat)
REFLECT_ROW(Kelvane::Orvo::ModifierStat, .table = "StatModifier")

namespace Kelvane::Orvo {

// A level for which ValueAtLevel has no value gives 0.
int32_t ModifierStat::GetModifier(int32_t cardLevel) const { return ValueAtLevel(level, cardLevel).value_or(0); }

}  // namespace Kelvane::Orvo
