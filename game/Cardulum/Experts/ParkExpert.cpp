/*
 * Reads what an expert's card holds for its level, such as cost and duration, and works back from
 * a hiring time to a level.
 */
#include "game/Cardulum/Experts/ParkExpert.h"

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/ReflectCard.h"
#include "game/Cardulum/Cards/StatEnums.h"

REFLECT_CARD(ParkExpert, BaseCardData, expertId, locTypeId, statModifierIds, duration, cooldown, activationCost, effectDisplayPriority,
             effectDisplayColor)

namespace Kelvane::Orvo {

int32_t ParkExpert::ActivationCost() const { return ValueAtLevel(activationCost, GetLevel()).value_or(0); }

std::string ParkExpert::GetStickerResourcePath() const { return STICKER_ICONS_RESOURCE_PATH + engine::ToText(expertId) + "Expert_Sticker"; }

// Levels count from 1 and the first match wins: with durations 60, 120 and 240, a hiring of 121
// minutes gives level 2. Without a match `level` is left at the number of entries, so look at the
// result first.
bool ParkExpert::TryGetLevelBasedOnDuration(engine::TimeSpan hiringDuration, int32_t& level) const {
    const auto minutes = engine::ToInteger<int64_t>(hiringDuration.TotalMinutes());
    level = 0;
    for (const int64_t d : duration) {
        ++level;
        if (d - 1 <= minutes && minutes <= d + 1) return true;
    }
    return false;
}

std::optional<CardStat> ParkExpert::FindStat(StatEnum stat) const {
    // Points into this card's own list, so the stat must not outlive the card.
    if (stat == StatEnum::Duration) return CardStat{.perLevel = &duration, .otherwise = 0};
    if (stat == StatEnum::Cooldown) return CardStat{.perLevel = &cooldown, .otherwise = 0};
    return BaseCardData::FindStat(stat);
}

}  // namespace Kelvane::Orvo
