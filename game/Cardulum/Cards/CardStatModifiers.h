#pragma once
#include <cstdint>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Cardulum/Cards/ModifierEnums.h"

// What a scenario changes in the stats of all cards.
namespace Kelvane::Orvo {

enum class TwistEnum : int32_t;

namespace GlobalCardStatsModifiers {

void SetStatModifier(CardStatEnum cardStat, float factor);
void ResetStatModifier(CardStatEnum cardStat);
float ModifyStat(CardStatEnum cardStat, float value);
int32_t ModifyStat(CardStatEnum cardStat, int32_t value);  // rounded up

}  // namespace GlobalCardStatsModifiers

namespace CardStatModifierUtils {

// With the factor for all cards and, while a scenario is played, those of its twists for this type of card.
int32_t GetStatModifiedByScenarioTwists(CardTypeEnum cardType, CardStatEnum cardStat, int32_t value);
CardStatEnum GetStatEnumModifiedByTwist(TwistEnum twist);

}  // namespace CardStatModifierUtils

}  // namespace Kelvane::Orvo
