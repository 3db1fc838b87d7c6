#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

struct BaseCardData;

// The catalogue of cards has changed.
enum class CardDatabaseEvent : int32_t {
    CardsAdded,
};
EVENT_DATA(CardDatabaseEvent::CardsAdded, std::vector<std::shared_ptr<BaseCardData>>)

}  // namespace Kelvane::Orvo
