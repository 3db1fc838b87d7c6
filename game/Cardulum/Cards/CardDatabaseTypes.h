#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The catalogue of cards has changed.
enum class CardDatabaseEvent : int32_t {
    CardsAdded,  // data: the list of new cards
};

}  // namespace Kelvane::Orvo
