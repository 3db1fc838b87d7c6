/*
 * Enters the kinds of objectives that belong to corporations: placing and upgrading cards with
 * certain tags, donating, buying and requesting. The tags come from the mission's row, both when
 * the target is drawn and when progress is counted. Placed buildings are measured against a number
 * noted at the start, while the other kinds add up steps. Requests that are already open are
 * fetched when the mission begins.
 */
#include <algorithm>

#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Donations/TradeSystem.h"
#include "game/Missions/CardPurchases.h"
#include "game/Missions/Mission.h"
#include "game/Missions/MissionTypes.h"
#include "game/Missions/Objective.h"
#include "game/Missions/ObjectiveTargets.h"
#include "game/Park/Park.h"
#include "game/Player/Wallet.h"

namespace Kelvane::Orvo {

using Targets = ObjectiveTargets;
using Kind = ObjectiveKind;

static uint64_t CountAffordable(const MissionTable& row, CardPurchase::Kind kind) {
    // Here the row's tags choose the cards, not the objective's param.
    const auto possible = CardPurchases::Of([&](const BaseCardData& card) { return Targets::HasTags(card, row); });
    // The kind is picked out last, so the cut at the player's coins is made over purchases of
    // whatever kind, the cheapest first.
    return possible.CheapestFirst().UpTo(Wallet::Instance()->GetSoftCurrency()).Count(kind);
}

static uint64_t CountTagged(const MissionTable& row) {
    // Entities without a card can't have tags.
    const auto hasTags = [&](const ParkEntity& entity) { return entity.card && Targets::HasTags(*entity.card, row); };
    return Park::Instance()->GetFilteredEntities(hasTags).size();
}

// The second number remembers how many stood there before.
static uint64_t CountNewTagged(const MissionTable& row, const Objective& objective) {
    const uint64_t now = CountTagged(row);
    // 3 before and 5 now make 2. If fewer stand there than before, it is 0 instead of wrapping
    // round.
    return now - std::min(now, objective.objective2);
}

// What the player had asked for before the mission came counts too.
static void AskOpenRequests(Mission& mission) {
    // The answer may come after this function has returned, so the callback carries a Ref of its
    // own.
    const engine::Ref<Mission> waiting = &mission;
    TradeSystem::GetTradeRequests(CorporationManager::Instance()->playerGroupID,
                                  {{&mission,
                                    [waiting](const std::vector<TradeRequestItemData>& requests) {
                                        // The answer is for the player's whole group, so requests
                                        // of other members are passed over.
                                        for (const auto& request : requests)
                                            if (request.requesterID == SocialPlatformsManager::GetPlayerPlayfabId())
                                                waiting->CountMore(static_cast<uint64_t>(std::max(0, request.amountRequested)));
                                    }},
                                   {}});
}

static const bool corporations[]{
    Kind::Add(ObjectiveEnum::PlaceCorpBuilding, {.draw =
                                                     [](const MissionTable& row, Objective& o) {
                                                         Targets::DrawAbout(row, o, CountAffordable(row, CardPurchase::Kind::Building));
                                                         // Has to be noted before the player builds:
                                                         // CountNewTagged subtracts it at each look.
                                                         o.objective2 = CountTagged(row);
                                                     },
                                                 .event = ObjectiveEnum::ItemPlaced,
                                                 .measure = &CountNewTagged}),
    Kind::Add(ObjectiveEnum::UpgradeACorpCard,
              {.draw = [](const MissionTable& row,
                          Objective& o) { Targets::DrawUpTo(row, o, CountAffordable(row, CardPurchase::Kind::Upgrade)); },
               .event = ObjectiveEnum::Upgrade,
               .count =
                   [](const MissionTable& row, Objective&, const ObjectiveStep& step) {
                       // An upgrade of an unknown card, or of one that lacks a tag, counts 0.
                       const auto card = CardDatabase::GetCardByIdentificationName(step.subject);
                       return card && Targets::HasTags(*card, row) ? step.amount : 0;
                   }}),
    Kind::Add(ObjectiveEnum::DonateACard, {.draw = &Targets::DrawInRange}),
    Kind::Add(ObjectiveEnum::PurchaseCorpStationCard, {.draw = &Targets::DrawInRange}),
    Kind::Add(ObjectiveEnum::RequestACard, {.draw = &Targets::DrawInRange, .begin = &AskOpenRequests}),
};

}  // namespace Kelvane::Orvo
