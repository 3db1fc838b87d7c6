#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Player/Reward.h"

namespace Kelvane::Orvo {

// A gift that waits for the player at the backend, and all that it brings them now.
struct Gift {
    std::string id;        // of the item in the player's inventory
    std::string itemId;    // its kind
    std::string senderId;  // a player; empty: the game's makers
    Reward reward;
    std::string rest;  // of a CustomGift, packed: cards that the game doesn't know today. They are another gift, for later

    bool operator==(const Gift& other) const { return id == other.id; }
};

// Cards that the makers have chosen for one player. It stands in the player's data, packed as a save is.
struct CustomGiftItem {
    REFLECTED;
    std::string cardId;
    int32_t cardLevel = 0, cardAmount = 0;
};
struct CustomGift {
    REFLECTED;
    std::vector<CustomGiftItem> items;
};

// The row of the rules for gifts between friends.
struct GiftingData {
    REFLECTED;
    int32_t giftCostValue = 10'000;
    CurrencyTypeEnum giftCostType = CurrencyTypeEnum::Coin;
    int32_t giftTimer = 24;  // in hours: how long the same friend waits for the next one
};

}  // namespace Kelvane::Orvo
