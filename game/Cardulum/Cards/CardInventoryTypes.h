#pragma once
#include <cstdint>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

struct BaseCardData;

// The player's cards have changed.
enum class CardInventoryEvent : int32_t {
    CardAdded,
    CardUpgraded,
};
EVENT_DATA(CardInventoryEvent::CardAdded, BaseCardData)
EVENT_DATA(CardInventoryEvent::CardUpgraded, BaseCardData)

}  // namespace Kelvane::Orvo
