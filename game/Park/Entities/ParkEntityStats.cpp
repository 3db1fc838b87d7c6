// The numbers of an entity: from its bricks, else from its card, and then what others change in them.
#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/AttractionData.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Cards/Stats.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/BrickData.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/DecoratedBrick.h"
#include "game/Park/Bricks/InfluenceBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Bricks/PropBrick.h"
#include "game/Park/Bricks/RideableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstants.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {
namespace {

// The look that the player has given it.
std::optional<int32_t> FindInSkin(const ParkEntity& entity, StatEnum stat) {
    // None counts as not found, so that the search goes on to the card instead of ending with an
    // empty filter.
    const auto shown = [](FilterEnum filter) {
        return filter != FilterEnum::None ? std::optional(static_cast<int32_t>(filter)) : std::nullopt;
    };
    if (stat == StatEnum::Season) return shown(entity.GetAppliedSkin().season);
    if (stat == StatEnum::Theme) return shown(entity.GetAppliedSkin().theme);
    return {};
}

// The kinds in their order: a later one overrides an earlier one.
std::optional<int32_t> FindInBricks(const ParkEntityConstruction& construction, StatEnum stat, int32_t level) {
    // Within one kind the first brick with a value wins; between kinds the last one does. If one
    // kind offers 5 and 7 and a later kind offers 3, the result is 3; without the later kind it is
    // 5.
    std::optional<int32_t> found;
    for (const auto& [type, bricks] : construction.GetBricksByType())
        for (const Brick* const brick : bricks)
            if (const auto value = brick->FindStat(stat, level)) {
                found = value;
                break;
            }
    return found;
}

template <class Card>
bool IsReachedByRideOf(const ParkEntity& entity) {
    // Without a park nothing reaches the entity. A ride counts only if it is connected to the
    // entrance and the entity lies within its range.
    const Park* const park = Park::Instance();
    return park && std::ranges::any_of(park->GetAllEntitiesOfType<Card>(), [&](const auto& ride) {
               return ride->ConnectedToEntrance() && InfluenceBrick::IsWithinInfluenceRange(entity, *ride);
           });
}

}  // namespace

// ---- Values

bool ParkEntity::HasStat(StatEnum stat) const { return card && card->HasStatValue(stat); }

bool ParkEntity::FindUnmodifiedStatValue(StatEnum stat, int32_t level, int32_t& value) const {
    // Asks the bricks first, then the skin, then the card, and stops at the first answer. The
    // value starts at 0, so a caller that ignores the result does not read a leftover.
    value = 0;
    if (!card) return false;
    auto found = parkEntityConstruction ? FindInBricks(*parkEntityConstruction, stat, level) : std::nullopt;
    if (!found && parkEntityConstruction) found = FindInSkin(*this, stat);
    if (!found) return card->TryGetStatValue(stat, level, value);
    value = *found;
    return true;
}
bool ParkEntity::TryGetStatValue(StatEnum stat, int32_t level, int32_t& value) const {
    // Modifiers work on top of the unmodified value, or on 0 if there was none. A stat the entity
    // lacks can thus be found through its modifiers alone.
    const bool isFound = FindUnmodifiedStatValue(stat, level, value);
    if (!HasStatModifier(stat)) return isFound;
    const auto* const attraction = dynamic_cast<const RideData*>(card.get());
    // Infinite durability is a special value that HasDurability compares against; a modifier would
    // turn it into an ordinary number.
    if (stat == StatEnum::Durability && attraction && attraction->HasInfiniteDurability()) return isFound;
    return statStates.ApplyModifiers(stat, value) || isFound;
}
bool ParkEntity::TryGetStatValue(StatEnum stat, int32_t& value) const { return TryGetStatValue(stat, Level(), value); }
int32_t ParkEntity::GetStatValue(StatEnum stat) const {
    int32_t value = 0;
    TryGetStatValue(stat, value);
    return value;
}
bool ParkEntity::TryGetUnmodifiedStatValueForDisplayOnly(StatEnum stat, int32_t& value) const {
    int32_t modified = 0;
    // The result tells whether the stat exists with modifiers, but the value handed back is the
    // one without them. For a stat that comes from modifiers alone this can be true with a value
    // of 0.
    const bool isFound = TryGetStatValue(stat, modified);
    FindUnmodifiedStatValue(stat, Level(), value);
    return isFound;
}

bool ParkEntity::TryGetStatDisplayParameters(StatEnum stat, StatDisplayParameters& parameters) const {
    bool isFound = card && card->TryGetStatDisplayParameters(stat, parameters);
    for (const auto& modifier : TryGetStatModifiers(stat)) {
        // The lower number has priority, and on a tie the earlier one stays. If the card has 5 and
        // two modifiers have 3, the colour is that of the first modifier.
        if (modifier->effectDisplayPriority >= parameters.displayPriority) continue;
        parameters.color = modifier->effectDisplayColor;
        parameters.displayPriority = modifier->effectDisplayPriority;
        isFound = true;
    }
    return isFound;
}

bool ParkEntity::HasDurability() const {
    int32_t durability = 0;
    return TryGetStatValue(StatEnum::Durability, durability) && durability != BaseCardData::STAT_VALUE_INFINITE;
}

// ---- What others change

void ParkEntity::AddStatModifier(std::shared_ptr<StatModifier> modifier) {
    // Added before anyone is told, so that bricks asking for the stat in response already get the
    // new value.
    statStates.Add(modifier);
    TellOfModifier(*modifier);
}
void ParkEntity::RemoveStatModifier(const StatModifier& modifier) {
    // Nobody is told if the modifier was not there. It is still read after its removal, so the
    // caller has to keep it alive until this returns.
    if (statStates.Remove(modifier)) TellOfModifier(modifier);
}
void ParkEntity::RemoveStatModifiersOf(const engine::Object& owner) {
    for (const StatEnum stat : Stats::All()) {
        // A copy, because RemoveStatModifier changes the list during the loop. The copy also keeps
        // each modifier alive while the bricks are being told.
        const StatStates::Modifiers modifiers = TryGetStatModifiers(stat);
        for (const auto& modifier : modifiers)
            if (modifier->GetOwner() == &owner) RemoveStatModifier(*modifier);
    }
}
void ParkEntity::TellOfModifier(const StatModifier& modifier) const {
    const StatEnum stat = modifier.modifierStat->affectedStat;
    // The reach follows even on an inactive entity, whereas the bricks hear of a change only while
    // it is active and not disposed.
    if (stat == StatEnum::CoverageRange) UpdateReach();
    if (isActive && !isDisposed && parkEntityConstruction) parkEntityConstruction->TellStatChanged(stat);
}

bool ParkEntity::IsInfluencedBy(StatEnum stat, const std::function<bool(const ParkEntity&)>& influenceCriterion) const {
    return std::ranges::any_of(TryGetStatModifiers(stat), [&](const auto& modifier) {
        // Modifiers owned by something other than a park entity fail the cast and never reach the
        // criterion.
        const auto* const influencer = dynamic_cast<const ParkEntity*>(modifier->GetOwner());
        return influencer && influenceCriterion(*influencer);
    });
}

bool ParkEntity::HasLegendaryStatModifier(StatEnum stat) const {
    // Looks for particular sources of a boost, stat by stat, instead of searching the list of
    // modifiers. Missing bricks or a missing park simply mean that there is no boost.
    const auto* const decorated = GetBrick<DecoratedBrick>();
    switch (stat) {
        case StatEnum::Decoration: {
            const auto* const prop = GetBrick<PropBrick>();
            return prop && prop->HasADecorationBoost();
        }
        case StatEnum::Excitement:
            return IsReachedByRideOf<GiantWheelData>(*this) || (decorated && decorated->IsInfluencedByCanadaFireworkProp());
        case StatEnum::Revenue: {
            const auto* const cashRegister = GetBrick<CollectableBrick>();
            const Park* const park = Park::Instance();
            // Being seasonal is not enough: the park must have the legendary's data and the bonus
            // must currently be above 0.
            const bool hasBrandBonus = ParkEntityIdentityHelper::IsQuintoraSeasonal(*this) && park && park->GetQuintoraLegendaryData() &&
                                       GetStatValue(StatEnum::RevenueBonus) > 0;
            return hasBrandBonus || (cashRegister && cashRegister->ThemeRevenueBoost() > 0) ||
                   (decorated && decorated->IsInfluencedByGiftTreeProp());
        }
        case StatEnum::Nausea:
            return IsReachedByRideOf<NauseaReductionData>(*this);
        default:
            return false;
    }
}

// ---- Costs

uint64_t ParkEntity::GetPlacingCost(bool includeDiscount) const { return card ? card->GetPlacingCost(includeDiscount) : 0; }
uint64_t ParkEntity::GetTotalUpgradeCost() const {
    uint64_t cost = 0;
    // Adds up the merges that led to the current level: level 3 costs those of levels 1 and 2. The
    // level is capped at what the card offers, and without a card the sum is 0.
    for (int32_t level = 1; card && level < std::min(Level(), card->GetLevelAmount()); ++level) cost += card->GetCostToMerge(level);
    return cost;
}
uint64_t ParkEntity::GetDefaultTotalValue() const { return GetPlacingCost(false) + GetTotalUpgradeCost(); }
// Half of the discounted price, rounded up: 75 gives 38. Upgrades are not part of it, unlike in
// GetDefaultTotalValue.
uint64_t ParkEntity::GetRefundAmount() const { return (GetPlacingCost(true) + 1) / 2; }

}  // namespace Kelvane::Orvo
