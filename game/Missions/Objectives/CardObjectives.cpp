#include <algorithm>
#include <cmath>

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "engine/records/Enum.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Missions/CardPurchases.h"
#include "game/Missions/MissionTables.h"
#include "game/Missions/MissionTypes.h"
#include "game/Missions/Objective.h"
#include "game/Missions/ObjectiveTargets.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Wallet.h"
#include "game/Shop/Shop.h"

namespace Kelvane::Orvo {

using Targets = ObjectiveTargets;

using Kind = ObjectiveKind;

template <bool (*IS_POSSIBLE)()>
static void DrawIf(const MissionTable& row, Objective& objective) {
    if (IS_POSSIBLE()) Targets::DrawInRange(row, objective);
}

using P = MissionParametersEnum;

static constexpr P TYPES[]{P::Any, P::FlatRide, P::Shop, P::Resto}, RARITIES[]{P::Any, P::Common, P::Rare, P::Epic};

static uint64_t CountAffordable(CardPurchase::Kind kind, const std::string& param) {
    const auto possible = CardPurchases::Of([&](const BaseCardData& card) { return Targets::Matches(card, param); });
    return possible.UpTo(Wallet::Instance()->GetSoftCurrency()).Count(kind);
}

static void DrawBuildings(const MissionTable& row, Objective& o) {
    Targets::DrawUpTo(row, o, CountAffordable(CardPurchase::Kind::Building, o.param));
}

static void DrawUpgrades(const MissionTable& row, Objective& o) {
    Targets::DrawUpTo(row, o, CountAffordable(CardPurchase::Kind::Upgrade, o.param));
}

// As packs grow with the player.
static void DrawCards(const MissionTable& row, Objective& o) {
    CardPack growing;
    growing.pLevelScale = true;
    Targets::DrawInRange(row, o);
    o.objective1 = engine::ToInteger<uint64_t>(
        std::ceil(static_cast<float>(o.objective1) * PlayerLevel::GetCardAmountMultiplierForPlayerLevel(&growing, -1)));
}

template <Targets::Draw DRAW, const auto& KINDS>
static void DrawForAnyOf(const MissionTable& row, Objective& objective) {
    Targets::DrawForCards(row, objective, KINDS, DRAW);
}

static uint64_t CountMatching(const MissionTable&, Objective& objective, const ObjectiveStep& step) {
    const auto card = CardDatabase::GetCardByIdentificationName(step.subject);
    return card && Targets::Matches(*card, objective.param) ? step.amount : 0;
}

// "mission__upgrade__" and "Rare" make "mission__upgrade__rare". All cards have the row's own text.
template <const char* const& PREFIX>
static std::string GetKeyForCards(const MissionTable& row, const Objective& objective) {
    if (row.isTutorial || objective.param.empty() || objective.param == "Any") return row.locId;
    return PREFIX + engine::ToLower(objective.param);
}

static const char *const PLACE = "mission__place__", *const UPGRADE = "mission__upgrade__", *const ACQUIRE = "mission__acquire__";

static bool Stands(const MissionTable& row, const Objective&) {
    return !row.setSpecific.empty() && Park::Instance()->HasPlacedItem(row.setSpecific);
}

// "Build your first ride" is for lessons: elsewhere each park has one.
template <CardTypeEnum TYPE>
static bool HasFirst(const MissionTable& row, const Objective& objective) {
    return Stands(row, objective) || (row.isTutorial && Park::Instance()->GetParkEntitiesCountByType(TYPE) > 0);
}

template <P PARAM, Targets::Draw DRAW>
static void DrawFor(const MissionTable& row, Objective& objective) {
    objective.param = engine::NameOf(PARAM);
    DRAW(row, objective);
}

static const bool cards[]{
    Kind::Add(
        ObjectiveEnum::Place,
        {.draw = &DrawForAnyOf<&DrawBuildings, TYPES>, .count = &CountMatching, .isDone = &Stands, .getTextKey = &GetKeyForCards<PLACE>}),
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
    Kind::Add(ObjectiveEnum::Upgrade,
              {.draw = &DrawForAnyOf<&DrawUpgrades, RARITIES>, .count = &CountMatching, .getTextKey = &GetKeyForCards<UPGRADE>}),
    Kind::Add(ObjectiveEnum::UpgradeCommon,
              {.draw = &DrawFor<P::Common, &DrawUpgrades>, .event = ObjectiveEnum::Upgrade, .count = &CountMatching}),
    Kind::Add(ObjectiveEnum::UpgradeCardType, {.draw = &DrawFor<P::Any, &DrawUpgrades>}),  // the row says which type
    Kind::Add(ObjectiveEnum::AcquireCard,
              {.draw = &DrawForAnyOf<&DrawCards, RARITIES>, .count = &CountMatching, .getTextKey = &GetKeyForCards<ACQUIRE>}),
    Kind::Add(ObjectiveEnum::AcquireCardType, {.draw = &Targets::DrawInRange}),
    Kind::Add(ObjectiveEnum::HireParkExpert,
              {.draw =
                   [](const MissionTable& row, Objective& o) {
                       const ExpertsManager* const experts = ExpertsManager::Instance();
                       if (!experts) return;
                       Targets::DrawInRange(row, o);
                       const auto free = experts->GetUnlockedSlotsCount() - experts->GetActiveSlotsCount();
                       if (o.objective1 > static_cast<uint64_t>(std::max(0, free))) o.objective1 = 0;
                   },
               .count = [](const MissionTable&, Objective&, const ObjectiveStep&) { return uint64_t(1); }}),  // it tells how many there are
};

template <uint64_t (*GET_POSSIBLE)()>
static void DrawPossible(const MissionTable& row, Objective& objective) {
    Targets::DrawUpTo(row, objective, GET_POSSIBLE());
}

template <uint64_t (*GET_USUAL)()>
static void DrawUsual(const MissionTable& row, Objective& objective) {
    Targets::DrawAbout(row, objective, GET_USUAL());
}

}  // namespace Kelvane::Orvo
