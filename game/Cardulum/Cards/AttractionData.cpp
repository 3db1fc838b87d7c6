/*
 * Works out the stats, the coverage types and the bricks of ride, shop and restaurant cards.
 * AddBrick and CoverageType run the base class first and then append their own, so the lists go
 * from the general to the special. FindStat goes the other way: a class answers for its own stats
 * and hands the rest to its base, which lets a derived class replace an answer. An empty optional
 * means that the card doesn't have the stat.
 */
#include "game/Cardulum/Cards/AttractionData.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/Cardulum/Cards/ReflectCard.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/DecoratedBrick.h"
#include "game/Park/Bricks/GiantWheelBrick.h"
#include "game/Park/Bricks/NauseaReductionBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Bricks/PlainBricks.h"
#include "game/Park/Bricks/RevenueBoostBrick.h"
#include "game/Park/Bricks/RideableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Scenario/ScenarioManager.h"

// Each entry names the type, its base and only the type's own fields, since those of the base
// stand in the base's entry. A field added to a struct in the header has to be added here as well
// to be reflected.
REFLECT_CARD(RideData, CollectiblePEData, durability, excitement, intensity, nausea, range)
REFLECT_CARD(GiantWheelData, RideData, excitementBonus, influenceRange)
REFLECT_CARD(ParkEntityRevenueBoostData, RideData, revenueBonus, influenceRange, hasThemeOrSeasonBonus)
REFLECT_CARD_OF_TABLE(NauseaReductionData, RideData, "ParkEntitySkyDragonTemple", nauseaReduction, influenceRange)
REFLECT_CARD(ShopData, CollectiblePEData, fun, range)
REFLECT_CARD(LoveBirdShopData, ShopData, doubleHeartBonus)
REFLECT_CARD(RevenueBoostingShopData, ShopData, revenueBonus, hasThemeOrSeasonBonus, hasTypeSpecificBonus, influenceRange,
             typeSpecificBonus)
REFLECT_CARD(RestoData, CollectiblePEData, foodType, food, hygiene, range)
REFLECT_CARD_OF_TABLE(RevenueBoostingRestoData, RestoData, "ParkEntityRestoWithRevenueBoost", revenueBonus, hasThemeOrSeasonBonus)

namespace Kelvane::Orvo {
namespace {

// What all that guests visit has beside its numbers. They have no value of their own.
std::optional<CardStat> FindVisitStat(const CollectiblePEData& card, StatEnum stat) {
    // The first three belong to every visited card; season and theme count only if the card has
    // one.
    const bool has = stat == StatEnum::PeepLoad || stat == StatEnum::Revenue || stat == StatEnum::QualityPrice ||
                     (stat == StatEnum::Season && card.seasonal != FilterEnum::None) ||
                     (stat == StatEnum::Theme && card.theme != FilterEnum::None);
    // An empty CardStat says that the stat is there but brings no number; nullopt lets the caller
    // go on to its base class.
    return has ? std::optional(CardStat{}) : std::nullopt;
}

}  // namespace

// ---- Rides

bool RideData::HasInfiniteDurability(int32_t level) const {
    // The scenario's rule comes first and overrides whatever the card says for the level.
    return ScenarioManager::AreRidesUnbreakable() || ValueAtLevel(durability, level) == STAT_VALUE_INFINITE;
}

CoverageTypeEnum RideData::GetMainCoverage() const {
    switch (filter) {
        case FilterEnum::Family:
            return CoverageTypeEnum::FamilyRides;
        case FilterEnum::Junior:
            return CoverageTypeEnum::JuniorRides;
        case FilterEnum::Thrill:
            return CoverageTypeEnum::ThrillRides;
        // Takes in each remaining filter, a card without one included.
        default:
            return CoverageTypeEnum::WaterParkRides;
    }
}

std::vector<CoverageTypeEnum> RideData::CoverageType() const {
    std::vector<CoverageTypeEnum> types = CollectiblePEData::CoverageType();
    if (filter == FilterEnum::Family) types.push_back(CoverageTypeEnum::Family);
    if (filter == FilterEnum::Thrill) types.push_back(CoverageTypeEnum::Thrill);
    if (filter == FilterEnum::Junior) types.push_back(CoverageTypeEnum::Junior);
    // The call is virtual, so a derived ride puts its own main coverage here. A plain thrill ride
    // adds Thrill and then ThrillRides; one whose filter is none of the three adds WaterParkRides
    // alone.
    types.push_back(GetMainCoverage());
    return types;
}

void RideData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    CollectiblePEData::AddBrick(construction, entity);
    const auto self = engine::Shared(this);
    // A ride that can't break gets no breakable brick at all. Both the entity and the scenario
    // have a say, and they are asked when the bricks are added.
    if (entity.HasDurability() && !ScenarioManager::AreRidesUnbreakable())
        construction.AddBrick(BreakableBrick::TYPE, self, identificationName);
    for (const BrickType type : {RideableBrick::TYPE, DecoratedBrick::TYPE, PlainBricks::FlatBrick})
        construction.AddBrick(type, self, identificationName);
}

std::optional<CardStat> RideData::FindStat(StatEnum stat) const {
    switch (stat) {
        case StatEnum::CoverageRange:
            // This range is a single number, so it goes into the fallback and no list by level is
            // given.
            return CardStat{.otherwise = range};
        case StatEnum::Excitement:
            return CardStat{&excitement, CardStatEnum::Excitement};
        case StatEnum::Intensity:
            return CardStat{&intensity, CardStatEnum::Intensity};
        case StatEnum::Nausea:
            return CardStat{&nausea, CardStatEnum::Nausea};
        case StatEnum::Durability:
            return CardStat{&durability, CardStatEnum::Durability};
        default:
            // The stats common to visited cards are tried before the base class, so their answer
            // wins if both know the stat.
            const std::optional<CardStat> found = FindVisitStat(*this, stat);
            return found ? found : CollectiblePEData::FindStat(stat);
    }
}

std::optional<int32_t> RideData::GetOwnStatValue(StatEnum stat, int32_t level) const {
    // Durability also depends on the card's type, so it doesn't take the base's way from stat to
    // value.
    if (stat == StatEnum::Durability) return DurabilityAtLevel(durability, cardType, level);
    return CollectiblePEData::GetOwnStatValue(stat, level);
}

// ---- Rides that act on others. Their main coverage stands twice in the list.

std::vector<CoverageTypeEnum> GiantWheelData::CoverageType() const {
    std::vector<CoverageTypeEnum> types = RideData::CoverageType();
    // RideData::CoverageType has already added this value through the virtual call, hence the
    // doubling. A family giant wheel adds Family, GiantWheel and GiantWheel, but not FamilyRides.
    types.push_back(GetMainCoverage());
    return types;
}
void GiantWheelData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    RideData::AddBrick(construction, entity);
    construction.AddBrick(GiantWheelBrick::TYPE, engine::Shared(this), identificationName);
}
std::optional<CardStat> GiantWheelData::FindStat(StatEnum stat) const {
    // Has to come before the call of RideData::FindStat, which would answer with the ride's fixed
    // range instead of the influence by level.
    if (stat == StatEnum::CoverageRange) return CardStat{.perLevel = &influenceRange, .otherwise = 0};
    if (stat == StatEnum::ExcitementBonus) return CardStat{&excitementBonus};
    return RideData::FindStat(stat);
}

std::vector<CoverageTypeEnum> ParkEntityRevenueBoostData::CoverageType() const {
    std::vector<CoverageTypeEnum> types = RideData::CoverageType();
    types.push_back(GetMainCoverage());
    return types;
}
void ParkEntityRevenueBoostData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    RideData::AddBrick(construction, entity);
    // Comes on top of the ride's bricks, so the entity can still be ridden and, where that
    // applies, break.
    construction.AddBrick(RevenueBoostBrick::TYPE, engine::Shared(this), identificationName);
}
std::optional<CardStat> ParkEntityRevenueBoostData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::CoverageRange) return CardStat{.perLevel = &influenceRange, .otherwise = 0};
    if (stat == StatEnum::RevenueBonus) return CardStat{.perLevel = &revenueBonus, .otherwise = 0};
    return RideData::FindStat(stat);
}

std::vector<CoverageTypeEnum> NauseaReductionData::CoverageType() const {
    std::vector<CoverageTypeEnum> types = RideData::CoverageType();
    types.push_back(GetMainCoverage());
    return types;
}
void NauseaReductionData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    RideData::AddBrick(construction, entity);
    construction.AddBrick(NauseaReductionBrick::TYPE, engine::Shared(this), identificationName);
}
std::optional<CardStat> NauseaReductionData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::CoverageRange) return CardStat{&influenceRange};
    if (stat == StatEnum::NauseaReduction) return CardStat{&nauseaReduction};
    return RideData::FindStat(stat);
}
std::optional<int32_t> NauseaReductionData::GetOwnStatValue(StatEnum stat, int32_t level) const {
    const std::optional<int32_t> value = RideData::GetOwnStatValue(stat, level);
    // The card stores the reduction as a positive number: 15 becomes -15. Other stats pass
    // unchanged, and a missing value stays missing.
    return value && stat == StatEnum::NauseaReduction ? -*value : value;
}

// ---- Shops

std::vector<CoverageTypeEnum> ShopData::CoverageType() const {
    std::vector<CoverageTypeEnum> types = CollectiblePEData::CoverageType();
    types.push_back(CoverageTypeEnum::Fun);
    // Virtual as well: a RevenueBoostingShopData adds Fun and ThemeRevenueBoost here instead of
    // Fun and Shops, and so needs no CoverageType of its own.
    types.push_back(GetMainCoverage());
    return types;
}
void ShopData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    CollectiblePEData::AddBrick(construction, entity);
    construction.AddBrick(PlainBricks::ShopBrick, engine::Shared(this), identificationName);
}
std::optional<CardStat> ShopData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::CoverageRange) return CardStat{.otherwise = range};
    if (stat == StatEnum::Fun) return CardStat{&fun, CardStatEnum::Fun};
    const std::optional<CardStat> found = FindVisitStat(*this, stat);
    return found ? found : CollectiblePEData::FindStat(stat);
}

std::optional<CardStat> LoveBirdShopData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::DoubleHeartBonus) return CardStat{&doubleHeartBonus};
    return ShopData::FindStat(stat);
}

void RevenueBoostingShopData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    ShopData::AddBrick(construction, entity);
    construction.AddBrick(RevenueBoostBrick::TYPE, engine::Shared(this), identificationName);
}
std::optional<CardStat> RevenueBoostingShopData::FindStat(StatEnum stat) const {
    // Replaces the fixed range of a plain shop with the influence range by level.
    if (stat == StatEnum::CoverageRange) return CardStat{.perLevel = &influenceRange, .otherwise = 0};
    if (stat == StatEnum::RevenueBonus) return CardStat{.perLevel = &revenueBonus, .otherwise = 0};
    return ShopData::FindStat(stat);
}

// ---- Restaurants

bool RestoData::HasFoodCombo() const {
    const auto& descriptions = CardDatabase::Catalogue().statDescriptions;
    const auto found = descriptions.find(StatEnum::FoodCombo);
    // An empty identification is refused, so that it can't match an empty piece of the list.
    // Without a description of the stat there is no combo either.
    if (identification.empty() || found == descriptions.end()) return false;
    // Compares whole entries between the commas: in "12,15" the identification 12 is found, but 1
    // is not.
    return std::ranges::count(engine::Split(found->second.affectedCardID, ","), identification) > 0;
}

std::vector<CoverageTypeEnum> RestoData::CoverageType() const {
    std::vector<CoverageTypeEnum> types = CollectiblePEData::CoverageType();
    // A fixed value instead of GetMainCoverage, so a derived restaurant keeps Restos whatever its
    // main coverage is.
    types.push_back(CoverageTypeEnum::Restos);
    return types;
}
void RestoData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    CollectiblePEData::AddBrick(construction, entity);
    construction.AddBrick(PlainBricks::RestoBrick, engine::Shared(this), identificationName);
}
std::optional<CardStat> RestoData::FindStat(StatEnum stat) const {
    switch (stat) {
        case StatEnum::CoverageRange:
            // Unlike rides and shops, a restaurant has a range for each level.
            return CardStat{&range, CardStatEnum::Range};
        case StatEnum::Food:
            return CardStat{&food, CardStatEnum::Food};
        case StatEnum::Hygiene:
            return CardStat{&hygiene, CardStatEnum::Hygiene};
        case StatEnum::FoodCombo:
            // Without a combo the search ends here; the base class isn't asked.
            return HasFoodCombo() ? std::optional(CardStat{.otherwise = 0}) : std::nullopt;
        default:
            const std::optional<CardStat> found = FindVisitStat(*this, stat);
            return found ? found : CollectiblePEData::FindStat(stat);
    }
}

std::vector<CoverageTypeEnum> RevenueBoostingRestoData::CoverageType() const {
    std::vector<CoverageTypeEnum> types = RestoData::CoverageType();
    types.push_back(CoverageTypeEnum::ThemeRevenueBoost);
    return types;
}
void RevenueBoostingRestoData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    RestoData::AddBrick(construction, entity);
    construction.AddBrick(RevenueBoostBrick::TYPE, engine::Shared(this), identificationName);
}
std::optional<CardStat> RevenueBoostingRestoData::FindStat(StatEnum stat) const {
    // Only the bonus is added. The coverage range still comes from RestoData, so the restaurant's
    // own range by level is the one reported.
    if (stat == StatEnum::RevenueBonus) return CardStat{.perLevel = &revenueBonus, .otherwise = 0};
    return RestoData::FindStat(stat);
}

}  // namespace Kelvane::Orvo
