/*
 * Works out what the player could still build and upgrade with the cards in hand, and counts and
 * prices it. Of makes the list from the inventory, with limits, copies and stamps but without
 * regard to coins. UpTo and CheapestFirst return changed copies and leave their source as it is.
 * Order matters to UpTo, which pays from the front.
 */
#include "game/Missions/CardPurchases.h"

#include <algorithm>
#include <map>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Missions/ObjectiveTargets.h"
#include "game/Player/Wallet.h"

namespace Kelvane::Orvo {

CardPurchases CardPurchases::Of(const std::function<bool(const BaseCardData&)>& matches) {
    CardPurchases possible;
    // Kept across the cards, since those of one rarity draw on the same stamps: what an earlier
    // card uses up is gone for the later ones.
    std::map<CardRarityEnum, uint64_t> stampsSpent;
    for (const auto& owned : CardInventory::Instance()->Cards()) {
        const BaseCardData& card = *owned->entityData;
        if (!card.HasLevel() || !matches(card)) continue;
        const auto add = [&](CardPurchase::Kind kind, int32_t level, uint64_t cost, int32_t times) {
            // A number of zero or less adds nothing, so callers may pass a plain difference.
            for (int32_t i = 0; i < times; ++i) possible.purchases.push_back({kind, owned, level, cost});
        };
        const auto allowed = [&](int32_t level) { return owned->GetPlacingLimitations(level)[0]; };
        const int32_t placed =
            owned->GetPlacingNumber() + CardInventory::Instance()->GetParkEntityAmountAvailableFromBox(card.identificationName);
        add(CardPurchase::Kind::Building, owned->Level(), card.GetPlacingCost(false), allowed(owned->Level()) - placed);
        int32_t copies = owned->amount;
        for (int32_t level = owned->Level(); level < card.GetLevelAmount(); ++level) {
            const int32_t needed = card.GetAmountToMerge(level);
            const auto stamps = static_cast<uint64_t>(std::max(0, card.GetStampsCostToMerge(level)));
            uint64_t& spent = stampsSpent[card.cardRarity];
            // Levels can't be skipped, so the first one that can't be paid ends the card.
            if (needed < 1 || needed > copies || (stamps > 0 && spent + stamps > Wallet::Instance()->GetStampsCurrency(card.cardRarity)))
                break;
            copies -= needed;
            spent += stamps;
            add(CardPurchase::Kind::Upgrade, level, card.GetCostToMerge(level), 1);
            // Counts just what the new level adds. With limits of 2 and then 4 and one placed, the
            // first call above added 2 - 1 = 1 and this one adds 4 - 2 = 2, together the three
            // free places.
            add(CardPurchase::Kind::Building, level + 1, card.GetPlacingCost(false), allowed(level + 1) - std::max(placed, allowed(level)));
        }
    }
    return possible;
}

CardPurchases CardPurchases::UpTo(uint64_t coins) const {
    CardPurchases affordable;
    for (const CardPurchase& purchase : purchases) {
        // With 100 coins and costs of 60, 50 and 30, only the first is taken. Stopping before the
        // subtraction also keeps the unsigned sum from wrapping.
        if (purchase.cost > coins) break;
        coins -= purchase.cost;
        affordable.purchases.push_back(purchase);
    }
    return affordable;
}

CardPurchases CardPurchases::CheapestFirst() const {
    CardPurchases sorted = *this;
    // Stable, so purchases of equal cost stay in the inventory's order.
    std::ranges::stable_sort(sorted.purchases, {}, &CardPurchase::cost);
    return sorted;
}

uint64_t CardPurchases::Count(CardPurchase::Kind kind) const {
    return static_cast<uint64_t>(std::ranges::count(purchases, kind, &CardPurchase::kind));
}

uint64_t CardPurchases::CountAffordable(CardPurchase::Kind kind, const std::string& cards) {
    const auto possible = Of([&](const BaseCardData& card) { return ObjectiveTargets::Matches(card, cards); });
    return possible.UpTo(Wallet::Instance()->GetSoftCurrency()).Count(kind);
}

uint64_t CardPurchases::Cost() const {
    uint64_t sum = 0;
    for (const CardPurchase& purchase : purchases) sum += purchase.cost;
    return sum;
}

}  // namespace Kelvane::Orvo
