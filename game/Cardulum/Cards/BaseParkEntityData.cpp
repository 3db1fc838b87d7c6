/*
 * Gives the buildings on the park's grid their price, their stats and their bricks. Each AddBrick
 * lets its base class go first and then adds the one brick that makes its kind of building
 * different. Each FindStat answers for the stats of its own kind and passes the others up towards
 * BaseCardData, so a stat added in BaseParkEntityData reaches the derived types too, unless they
 * answer it themselves.
 */
#include "game/Cardulum/Cards/BaseParkEntityData.h"

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/ReflectCard.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/InfluenceBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Bricks/PhotoBoothBrick.h"
#include "game/Simulation/SimulationParameters.h"

REFLECT_CARD(BaseParkEntityData, BaseCardData, length, width, height, bubbleHeight, pathTexturedBase, placingCost, placingLimitation)
REFLECT_CARD(InfluenceablePEData, BaseParkEntityData, range)
REFLECT_CARD(CollectiblePEData, BaseParkEntityData, storage, maxCapacity, defaultPrice)
REFLECT_CARD(PhotoBoothData, BaseParkEntityData)

namespace Kelvane::Orvo {

// The discount is a multiplier and touches Legendary cards alone: with 0.75 a cost of 1000 becomes
// 750.
uint64_t BaseParkEntityData::GetPlacingCost(bool includeDiscount) const {
    const float factor =
        includeDiscount && cardRarity == CardRarityEnum::Legendary ? SimulationParameters::GetVIPWaterParkLegendaryDiscount() : 1;
    // Without a discount the cost skips the way through double, which can't hold every integer
    // above 2^53.
    return factor == 1 ? placingCost : engine::ToInteger<uint64_t>(static_cast<double>(placingCost) * factor);
}

std::optional<CardStat> BaseParkEntityData::FindStat(StatEnum stat) const {
    int32_t capacity = 0;
    // A building has a peep load just when it has a capacity. The number found is not used; only
    // the success of the look-up counts.
    if (stat == StatEnum::PeepLoad && TryGetStatValue(StatEnum::MaxCapacity, GetLevel(), capacity)) return CardStat{};
    return BaseCardData::FindStat(stat);
}

void InfluenceablePEData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    BaseParkEntityData::AddBrick(construction, entity);
    construction.AddBrick(InfluenceBrick::TYPE, engine::Shared(this), identificationName);
}

std::optional<CardStat> InfluenceablePEData::FindStat(StatEnum stat) const {
    // The stat is handed the address of this card's list, so the card has to outlive it.
    if (stat == StatEnum::CoverageRange) return CardStat{&range, CardStatEnum::Range};
    return BaseParkEntityData::FindStat(stat);
}

void CollectiblePEData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    BaseParkEntityData::AddBrick(construction, entity);
    construction.AddBrick(CollectableBrick::TYPE, engine::Shared(this), identificationName);
}

std::optional<CardStat> CollectiblePEData::FindStat(StatEnum stat) const {
    switch (stat) {
        // The empty stat says that there is a coverage range, though this card has no list of
        // values for it.
        case StatEnum::CoverageRange:
            return CardStat{};
        case StatEnum::MaxCapacity:
            return CardStat{&maxCapacity, CardStatEnum::Capacity};
        case StatEnum::Storage:
            return CardStat{&storage, CardStatEnum::Storage};
        default:
            return BaseParkEntityData::FindStat(stat);
    }
}

void PhotoBoothData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    BaseParkEntityData::AddBrick(construction, entity);
    construction.AddBrick(PhotoBoothBrick::TYPE, engine::Shared(this), identificationName);
}

}  // namespace Kelvane::Orvo
