#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace Kelvane::Orvo {

class OwnedCard;
struct BaseCardData;

// One thing that the player could buy with the cards in hand.
struct CardPurchase {
    enum class Kind { Building, Upgrade };
    Kind kind{};
    std::shared_ptr<const OwnedCard> card;
    int32_t level = 1;  // of the card before it
    uint64_t cost = 0;  // in coins
};

// What the player could still build and upgrade: what missions take their targets from. Card by card in the order of the inventory: the
// buildings that may still be placed, then each upgrade for which there are copies and stamps, with the buildings that it allows besides.
class CardPurchases {
public:
    static CardPurchases Of(const std::function<bool(const BaseCardData&)>& matches);
    CardPurchases UpTo(uint64_t coins) const;  // those before the first one that is too dear
    CardPurchases CheapestFirst() const;

    // How many of them the player's coins pay for, one after the other. Cards by the name of their rarity, type or season; empty: all.
    static uint64_t CountAffordable(CardPurchase::Kind kind, const std::string& cards);

    const std::vector<CardPurchase>& All() const& { return purchases; }
    const std::vector<CardPurchase>& All() && = delete;  // they would be gone before the loop begins
    uint64_t Count(CardPurchase::Kind kind) const;
    uint64_t Cost() const;

private:
    std::vector<CardPurchase> purchases;
};

}  // namespace Kelvane::Orvo
