/*
 * Tells which stats each kind of coaster part has and how they are read. FindStat pairs a StatEnum
 * with the level array that holds it, and hands a stat it doesn't know on to the base class.
 * Durability goes another way: GetOwnStatValue sends it to DurabilityAtLevel, which puts
 * unbreakable rides, the VIP bonus and the scenario on top of the table's value.
 */
#include "game/Cardulum/Cards/CoasterPartData.h"

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/CardStatModifiers.h"
#include "game/Cardulum/Cards/ReflectCard.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Simulation/SimulationParameters.h"

// The second argument is the direct base. CoasterStationData comes from CollectiblePEData instead
// of BaseCoasterPartData, so it has to list coasterType itself.
REFLECT_CARD(BaseCoasterPartData, BaseCardData, coasterType)
REFLECT_CARD(CoasterBaseSetData, BaseCoasterPartData, excitement, intensity, nausea, lengthBonus)
REFLECT_CARD(CoasterTrainData, BaseCoasterPartData, maxCapacity)
REFLECT_CARD(CoasterChainAndBreakData, BaseCoasterPartData, durability)
REFLECT_CARD(CoasterTrainModifierData, BaseCoasterPartData, maxCapacity)
REFLECT_CARD(CoasterStationModifierData, BaseCoasterPartData, storage)
REFLECT_CARD(CoasterSpecialInsertData, BaseCoasterPartData, excitement, intensity, nausea, placingLimitation, inversion, invertedSpline,
             file, forceAirTime, isMirroreable)
REFLECT_CARD(CoasterStationData, CollectiblePEData, coasterType, resourceFolder)

namespace Kelvane::Orvo {

// The station needs its own cast, as it is no BaseCoasterPartData. Train modifiers, station
// modifiers and special inserts derive from that base but give false here.
bool BaseCoasterPartData::IsABaseCoasterPart(const BaseCardData* card) {
    return dynamic_cast<const CoasterBaseSetData*>(card) || dynamic_cast<const CoasterTrainData*>(card) ||
           dynamic_cast<const CoasterChainAndBreakData*>(card) || dynamic_cast<const CoasterStationData*>(card);
}

std::optional<CardStat> CoasterBaseSetData::FindStat(StatEnum stat) const {
    switch (stat) {
        case StatEnum::Excitement:
            return CardStat{&excitement, CardStatEnum::Excitement};
        case StatEnum::Intensity:
            return CardStat{&intensity, CardStatEnum::Intensity};
        case StatEnum::Nausea:
            return CardStat{&nausea, CardStatEnum::Nausea};
        case StatEnum::MaxLengthBonus:
            return CardStat{&lengthBonus, CardStatEnum::LenghtBonus};
        default:
            return BaseCoasterPartData::FindStat(stat);
    }
}

// Levels count from 1 and array indices from 0. With bonuses {0, 10, 20, 30}, level 2 and a track
// limit of 110, the base is 100. A wanted length of 115 is reached at index 2, since 100 + 20 is
// enough, so the answer is level 3.
int32_t CoasterBaseSetData::LevelRequiredForLength(float wantedLength, float currentTrackLength, int32_t level) const {
    if (wantedLength <= currentTrackLength) return 1;
    const auto last = static_cast<int32_t>(lengthBonus.size()) - 1;
    // Also keeps the index level - 1 below inside the array, and an empty array ends here because
    // last is -1.
    if (level < 1 || level >= last) return -1;
    // The current length already contains the bonus of the current level. It is taken off so that
    // each later bonus replaces it and isn't added on top.
    const float base = currentTrackLength - static_cast<float>(lengthBonus[static_cast<size_t>(level - 1)]);
    for (int32_t i = level; i < last; ++i)
        if (base + static_cast<float>(lengthBonus[static_cast<size_t>(i)]) >= wantedLength) return i + 1;
    return -1;
}

std::optional<CardStat> CoasterTrainData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::MaxCapacity) return CardStat{&maxCapacity};
    return BaseCoasterPartData::FindStat(stat);
}

std::optional<CardStat> CoasterChainAndBreakData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::Durability) return CardStat{&durability, CardStatEnum::Durability};
    return BaseCoasterPartData::FindStat(stat);
}
// Durability can't be read straight from the array that FindStat names, because the scenario and
// the VIP bonus change it.
std::optional<int32_t> CoasterChainAndBreakData::GetOwnStatValue(StatEnum stat, int32_t level) const {
    if (stat == StatEnum::Durability) return DurabilityAtLevel(durability, cardType, level);
    return BaseCoasterPartData::GetOwnStatValue(stat, level);
}

std::optional<CardStat> CoasterTrainModifierData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::MaxCapacityBonus) return CardStat{&maxCapacity};
    return BaseCoasterPartData::FindStat(stat);
}
std::optional<CardStat> CoasterStationModifierData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::StorageBonus) return CardStat{&storage};
    return BaseCoasterPartData::FindStat(stat);
}
std::optional<CardStat> CoasterSpecialInsertData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::Excitement) return CardStat{&excitement};
    if (stat == StatEnum::Intensity) return CardStat{&intensity};
    if (stat == StatEnum::Nausea) return CardStat{&nausea};
    return BaseCoasterPartData::FindStat(stat);
}

std::optional<int32_t> DurabilityAtLevel(const std::vector<int32_t>& durability, CardTypeEnum cardType, int32_t level) {
    // Comes before the lookup, so a level without a value is infinite here too.
    if (ScenarioManager::AreRidesUnbreakable()) return BaseCardData::STAT_VALUE_INFINITE;
    const std::optional<int32_t> value = ValueAtLevel(durability, level);
    // The infinite value is a marker and must not reach the sum below, where a bonus or a factor
    // would turn it into an ordinary number.
    if (!value || *value == BaseCardData::STAT_VALUE_INFINITE) return value;
    // The bonus is added before the factors apply, so they scale it as well: 10 with a bonus of 2
    // and a factor of 0.5 gives 6, not 7.
    return CardStatModifierUtils::GetStatModifiedByScenarioTwists(
        cardType, CardStatEnum::Durability, *value + engine::ToInteger(SimulationParameters::GetVIPDurabilityBonus()));
}

}  // namespace Kelvane::Orvo
