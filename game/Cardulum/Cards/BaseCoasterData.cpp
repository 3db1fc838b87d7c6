/*
 * Turns the table of recipes into a coaster's set of parts and the parts' stats into the coaster's
 * totals. ComputeCoasterStats fills an empty recipe first and then reads the four part slots, so
 * the catalogue's cards and recipe rows must be loaded before it runs. The totals stay 0 until
 * then, and the getters read them without working anything out again. In the park the coaster is a
 * group of bricks that share its card, except for the one that gets the station's.
 */
#include "game/Cardulum/Cards/BaseCoasterData.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/ReflectCard.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/GameDatabase/TableFaults.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/DecoratedBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Bricks/RideableBrick.h"
#include "game/Scenario/ScenarioManager.h"

// Only the listed fields come from the table row. The part slots, the recipe and the totals are
// computed and so are left out.
REFLECT_CARD(BaseCoasterData, BaseCardData, coasterType, placingCost, defaultPrice, placingLimitation)
REFLECT_CARD(BYOCoasterData, BaseCoasterData, range)

namespace Kelvane::Orvo {

int32_t CoasterPartStat(const std::shared_ptr<const BaseCardData>& part, StatEnum stat) {
    int32_t value = 0;
    if (part) part->TryGetStatValue(stat, part->GetLevel(), value);
    return value;
}

// ---- Recipe and totals

void BaseCoasterData::SetPart(const std::shared_ptr<BaseCardData>& part) {
    // At most one of these casts fits a card of a single kind, and a card that is none of the four
    // changes no slot. A later card of the same kind replaces the earlier one.
    if (auto set = std::dynamic_pointer_cast<CoasterBaseSetData>(part)) baseSet = std::move(set);
    if (auto chain = std::dynamic_pointer_cast<CoasterChainAndBreakData>(part)) chainAndBreak = std::move(chain);
    if (auto cars = std::dynamic_pointer_cast<CoasterTrainData>(part)) train = std::move(cars);
    if (auto stop = std::dynamic_pointer_cast<CoasterStationData>(part)) station = std::move(stop);
}

// One pass over the table gathers the coaster's own rows in recipe and, beside them, rows of other
// coasters of the same type as a substitute.
void BaseCoasterData::ComputeRecipe() {
    recipe.clear();
    PartCounts partsOfOthers;
    const TableRows<CoasterRecipe>& rows = CardDatabase::Catalogue().coasterRecipeDatabase;
    for (size_t i = 0; i < rows.size(); ++i) {
        const std::shared_ptr<BaseCardData> part = CardDatabase::GetCardByIdentificationName(rows[i].card);
        // A row whose name leads to no card, or to a part of another coaster type, is passed over
        // without a report.
        if (!part || part->GetCoasterType() != coasterType) continue;
        const bool isOwn = rows[i].coaster == identificationName;
        // Other coasters' rows are of use only while one of the four slots is empty. The coaster's
        // own rows are read to the end of the table.
        if (!isOwn && HasAllParts()) continue;
        // Each part goes in once, with a count of 1. Coasters of one type may name the same part,
        // so a repeat among the others' rows is no fault; a repeat among the own rows is reported.
        if ((isOwn ? recipe : partsOfOthers).emplace(part, 1).second)
            SetPart(part);
        else if (isOwn)
            TableFaults::ReportRepeated("CoasterRecipe", i, identificationName + " with " + rows[i].card);
    }
    // A single accepted row of its own is enough to keep the borrowed parts out of the recipe.
    if (recipe.empty()) recipe = std::move(partsOfOthers);
}

// The totals are assigned, not added to, so this can run again after a part has gained a level.
void BaseCoasterData::ComputeCoasterStats() {
    if (recipe.empty()) ComputeRecipe();
    storageTotal = CoasterPartStat(station, StatEnum::Storage);
    maxCapacityTotal = CoasterPartStat(train, StatEnum::MaxCapacity);
    durabilityTotal = CoasterPartStat(chainAndBreak, StatEnum::Durability);
    excitementTotal = CoasterPartStat(baseSet, StatEnum::Excitement);
    intensityTotal = CoasterPartStat(baseSet, StatEnum::Intensity);
    nauseaTotal = CoasterPartStat(baseSet, StatEnum::Nausea);
    const auto length = CardDatabase::Catalogue().maxCoasterLengths.find(coasterType);
    // The base set only adds a bonus to the length that the type allows: a bonus of 20 on a type
    // length of 300 gives 320. A type without an entry is left with the 20.
    maxLengthTotal = CoasterPartStat(baseSet, StatEnum::MaxLengthBonus);
    if (length != CardDatabase::Catalogue().maxCoasterLengths.end()) maxLengthTotal += length->second;
}

void BaseCoasterData::ComputeAllCoasterStats(CoasterTypeEnum coasterType) {
    for (const std::shared_ptr<BaseCoasterData>& coaster : CardDatabase::Catalogue().coasterDatabase) {
        if (coasterType != CoasterTypeEnum::None && coaster->coasterType != coasterType) continue;
        if (const auto blueprint = std::dynamic_pointer_cast<BlueprintCoasterData>(coaster)) blueprint->ComputeBlueprintStats(false);
        coaster->ComputeCoasterStats();
    }
}

// durabilityTotal itself is left alone, so the real value is back as soon as rides can break
// again.
int32_t BaseCoasterData::GetTotalDurability() const {
    return ScenarioManager::AreRidesUnbreakable() ? STAT_VALUE_INFINITE : durabilityTotal;
}

int32_t BaseCoasterData::GetOwnedSubCards() const {
    int32_t sum = 0;
    for (const auto& [part, count] : recipe) {
        if (!part->IsCardOwned()) continue;
        // A positive limit caps what a part adds: 5 needed with a limit of 3 adds 3, while a limit
        // of 0 or less adds all 5. The list must have at least one entry.
        const int32_t limit = part->ownedCard->GetPlacingLimitations()[0];
        sum += limit > 0 ? std::min(count, limit) : count;
    }
    return sum;
}

// A missing part counts as level 1 and the sum is always divided by four. Levels 5, 4 and 2 with
// one part missing make 12, so the average is 3.
int32_t BaseCoasterData::GetAverageCoasterLevel() const {
    int32_t levels = 0;
    for (const BaseCardData* part :
         std::initializer_list<const BaseCardData*>{train.get(), station.get(), chainAndBreak.get(), baseSet.get()})
        levels += part ? part->GetLevel() : 1;
    return engine::RoundToInteger(levels * 0.25);
}

// ---- What a coaster is in the park

std::vector<CoverageTypeEnum> BaseCoasterData::CoverageType() const {
    std::vector<CoverageTypeEnum> types = BaseCardData::CoverageType();
    types.push_back(CoverageTypeEnum::Coasters);
    return types;
}

void BaseCoasterData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    BaseCardData::AddBrick(construction, entity);
    const auto self = engine::Shared(this);
    // This is the same condition as in GetTotalDurability: where rides can't break, the brick for
    // it is not added at all.
    if (!ScenarioManager::AreRidesUnbreakable()) construction.AddBrick(BreakableBrick::TYPE, self, identificationName);
    for (const BrickType type : {RideableBrick::TYPE, DecoratedBrick::TYPE, CoasterBrick::TYPE})
        construction.AddBrick(type, self, identificationName);
    // This brick gets the station's card instead of the coaster's, since the storage is a stat of
    // the station. The name is still the coaster's, and without a station there is no such brick.
    if (station) construction.AddBrick(CollectableBrick::TYPE, station, identificationName);
}

// Most values of a coaster come from the one that stands in the park; the card only knows that there are some.
std::optional<CardStat> BaseCoasterData::FindStat(StatEnum stat) const {
    switch (stat) {
        case StatEnum::Durability:
        case StatEnum::CoverageRange:
        case StatEnum::MaxLength:
        case StatEnum::MaxCapacity:
        case StatEnum::Storage:
        case StatEnum::Excitement:
        case StatEnum::PeepLoad:
        case StatEnum::Revenue:
        case StatEnum::QualityPrice:
            return CardStat{};
        // Intensity and nausea are not among the cases above, so the base class decides about
        // them.
        default:
            return BaseCardData::FindStat(stat);
    }
}

// The level is ignored for MaxLength, because the total already holds the bonus at the base set's
// own level. A new level of the set shows only after ComputeCoasterStats has run again.
std::optional<int32_t> BaseCoasterData::GetOwnStatValue(StatEnum stat, int32_t level) const {
    if (stat == StatEnum::DecorationInfluence) return 0;
    if (stat == StatEnum::MaxLength) return maxLengthTotal;
    return BaseCardData::GetOwnStatValue(stat, level);
}

std::optional<CardStat> BYOCoasterData::FindStat(StatEnum stat) const {
    // The range is one number and not a list by level, so it is given as the fixed value. The base
    // class would answer with an empty stat here.
    if (stat == StatEnum::CoverageRange) return CardStat{.otherwise = range};
    return BaseCoasterData::FindStat(stat);
}

}  // namespace Kelvane::Orvo
