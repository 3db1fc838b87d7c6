#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Player/WalletTypes.h"
#include "game/Shop/PackContents.h"
#include "game/Social/Gifts/CustomGiftSaveData.h"

namespace Kelvane::Orvo {

// A gift that waits for the player at the backend, and all that it brings them now.
struct Gift {
    std::string id;                     // of the item in the player's inventory
    std::string itemId;                 // its kind
    std::string senderId;               // a player; empty: the game's makers
    std::string packId;                 // a pack of the shop; empty: none
    PackContents contents;              // besides that pack
    int32_t level = 0;                  // the player rises to it; 0: this one brings no levels
    std::vector<CustomGiftItem> cards;  // chosen by the makers for this one player

    bool IsEmpty() const { return packId.empty() && contents.IsEmpty() && level == 0 && cards.empty(); }
    bool operator==(const Gift& other) const { return id == other.id; }
};

// The row of the rules for gifts between friends.
struct GiftingData {
    REFLECTED;
    int32_t giftCostValue = 10'000;
    CurrencyTypeEnum giftCostType = CurrencyTypeEnum::Coin;
    int32_t giftTimer = 24;  // in hours: how long the same friend waits for the next one
};

}  // namespace Kelvane::Orvo
