#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The player's cards have changed.
enum class CardInventoryEvent : int32_t {
    CardAdded,
    CardUpgraded,  // data: the card
};

}  // namespace Kelvane::Orvo
