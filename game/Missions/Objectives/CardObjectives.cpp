/*
 * Enters the kinds of objectives about placing, upgrading and acquiring cards, and about hiring
 * experts. When a mission is made, a draw function picks a group of cards, keeps it in param and
 * sets a target, for buildings and upgrades from what the player can pay. Later CountMatching
 * looks up the card of each step and counts it only if it belongs to that group. Several kinds
 * share one event and differ just in the group they fix.
 */
#include <algorithm>
#include <cmath>

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Missions/CardPurchases.h"
#include "game/Missions/MissionTables.h"
#include "game/Missions/MissionTypes.h"
#include "game/Missions/Objective.h"
#include "game/Missions/ObjectiveTargets.h"
#include "game/Park/Park.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Wallet.h"
#include "game/Shop/Shop.h"

namespace Kelvane::Orvo {

using Targets = ObjectiveTargets;
using Kind = ObjectiveKind;

using P = MissionParametersEnum;

static constexpr P TYPES[]{P::Any, P::FlatRide, P::Shop, P::Resto}, RARITIES[]{P::Any, P::Common, P::Rare, P::Epic};

// Of those that cost something: who places a free one is not heard of.
static void DrawBuildings(const MissionTable& row, Objective& o) {
    // Reads the param that DrawForCards or DrawFor has set just before.
    const auto counts = [&](const BaseCardData& card) { return card.GetPlacingCost(false) > 0 && Targets::Matches(card, o.param); };
    const auto affordable = CardPurchases::Of(counts).UpTo(Wallet::Instance()->GetSoftCurrency());
    Targets::DrawUpTo(row, o, affordable.Count(CardPurchase::Kind::Building));
}

static void DrawUpgrades(const MissionTable& row, Objective& o) {
    Targets::DrawUpTo(row, o, CardPurchases::CountAffordable(CardPurchase::Kind::Upgrade, o.param));
}

// As packs grow with the player.
static void DrawCards(const MissionTable& row, Objective& o) {
    // This pack is never opened; it only carries the flag with which the multiplier is asked for.
    CardPack growing;
    growing.pLevelScale = true;
    Targets::DrawInRange(row, o);
    // Rounded up: 10 cards at a multiplier of 1.25 become 13. A missing target stays 0.
    o.objective1 = engine::ToInteger<uint64_t>(
        std::ceil(static_cast<float>(o.objective1) * PlayerLevel::GetCardAmountMultiplierForPlayerLevel(&growing, -1)));
}

static uint64_t CountMatching(const MissionTable&, Objective& objective, const ObjectiveStep& step) {
    // A subject for which the database has no card counts nothing.
    const auto card = CardDatabase::GetCardByIdentificationName(step.subject);
    return card && Targets::Matches(*card, objective.param) ? step.amount : 0;
}

// GetKeyForCards takes its prefix as a template argument by reference, which needs named objects
// like these; a string literal can't be one.
static const char *const PLACE = "mission__place__", *const UPGRADE = "mission__upgrade__", *const ACQUIRE = "mission__acquire__";

static bool Stands(const MissionTable& row, const Objective&) {
    // A row that names no building can't be done in advance.
    return !row.setSpecific.empty() && Park::Instance()->HasPlacedItem(row.setSpecific);
}

// "Build your first ride" is for lessons: elsewhere each park has one.
template <CardTypeEnum TYPE>
static bool HasFirst(const MissionTable& row, const Objective& objective) {
    // In a lesson any building of the type will do, even where the row names a certain one.
    return Stands(row, objective) || (row.isTutorial && Park::Instance()->GetParkEntitiesCountByType(TYPE) > 0);
}

template <P PARAM, Targets::Draw DRAW>
static void DrawFor(const MissionTable& row, Objective& objective) {
    // Comes first because DRAW reads it. It stays in the objective, so that CountMatching later
    // passes only the cards that the target was drawn for.
    objective.param = engine::NameOf(PARAM);
    DRAW(row, objective);
}

static uint64_t GetHireableExperts() {
    const ExpertsManager* const experts = ExpertsManager::Instance();
    if (!experts) return 0;
    const auto rooms = std::ranges::count(experts->Slots(), SlotState::Available, &ParkExpertSlot::State);
    const auto idle =
        std::ranges::count_if(experts->Experts(), [&](const Expert& e) { return experts->IsExpertAvailable(e.ExpertCard->expertId); });
    // Each hire takes both a free slot and an idle expert: 2 slots and 5 experts make 2.
    return static_cast<uint64_t>(std::min(rooms, idle));
}

// The values are of no interest: filling the array is what calls Add for each kind at start-up.
// Kinds that name Place or Upgrade as their event get the same steps as those two and sort them
// out in count.
static const bool cards[]{
    Kind::Add(ObjectiveEnum::Place, {.draw = &Targets::DrawForAnyOf<&DrawBuildings, TYPES>,
                                     .count = &CountMatching,
                                     .isDone = &Stands,
                                     .getTextKey = &Targets::GetKeyForCards<PLACE>}),
    Kind::Add(ObjectiveEnum::PlaceFlatRide, {.draw = &DrawFor<P::FlatRide, &DrawBuildings>,
                                             .event = ObjectiveEnum::Place,
                                             .count = &CountMatching,
                                             .isDone = &HasFirst<CardTypeEnum::FlatRide>}),
    Kind::Add(ObjectiveEnum::PlaceShop, {.draw = &DrawFor<P::Shop, &DrawBuildings>,
                                         .event = ObjectiveEnum::Place,
                                         .count = &CountMatching,
                                         .isDone = &HasFirst<CardTypeEnum::Shop>}),
    Kind::Add(ObjectiveEnum::PlaceProp,
              {.draw = &DrawFor<P::Prop, &DrawBuildings>, .event = ObjectiveEnum::Place, .count = &CountMatching, .isDone = &Stands}),
    Kind::Add(ObjectiveEnum::Upgrade, {.draw = &Targets::DrawForAnyOf<&DrawUpgrades, RARITIES>,
                                       .count = &CountMatching,
                                       .getTextKey = &Targets::GetKeyForCards<UPGRADE>}),
    Kind::Add(ObjectiveEnum::UpgradeCommon,
              {.draw = &DrawFor<P::Common, &DrawUpgrades>, .event = ObjectiveEnum::Upgrade, .count = &CountMatching}),
    Kind::Add(ObjectiveEnum::UpgradeCardType,
              {.draw =
                   [](const MissionTable& row, Objective& o) {
                       // The row's setSpecific decides here instead of a drawn param, and the
                       // amount of a step is counted as it is.
                       Targets::DrawUpTo(row, o, CardPurchases::CountAffordable(CardPurchase::Kind::Upgrade, row.setSpecific));
                   }}),
    Kind::Add(
        ObjectiveEnum::AcquireCard,
        {.draw = &Targets::DrawForAnyOf<&DrawCards, RARITIES>, .count = &CountMatching, .getTextKey = &Targets::GetKeyForCards<ACQUIRE>}),
    Kind::Add(ObjectiveEnum::AcquireCardType, {.draw = &Targets::DrawInRange}),
    Kind::Add(ObjectiveEnum::HireParkExpert,
              {.draw = &Targets::DrawPossible<GetHireableExperts>,
               .count = [](const MissionTable&, Objective&, const ObjectiveStep&) { return uint64_t(1); }}),  // it tells how many there are
};

}  // namespace Kelvane::Orvo
