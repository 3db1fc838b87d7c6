#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// Copies of one card for one member. They have left the player's cards with the tap; the gift stands in the record until the backend has
// said how many it took, and the player has the reward for those and the others back.
struct CardGift {
    REFLECTED;
    static constexpr int32_t UNKNOWN = -1;
    std::string donationID;  // by which the backend knows a gift that it has had before
    std::string groupID, requesterID, tradeItemID;
    int32_t amount = 0, taken = UNKNOWN;

    // Not in the record: the list that it is given in is still open, and its answer is on the way
    bool isOpen = false, isUnderWay = false;
};

}  // namespace Kelvane::Orvo
