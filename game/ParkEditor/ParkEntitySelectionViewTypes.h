#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// What the build menu is told: the first element of its update data.
enum class SelectionViewUpdateType : int32_t {
    RefreshSelectionList,
    SetCategory,
    SetSubCategory,
    SetFilter,
    RefreshSelectionListImmediate,
    None
};

// Whether the menu shows cards. It tells the landmark's screen behind it.
enum class SelectionViewUIType : int32_t { ShowingCards, NotShowingCards };

// The build menu was closed.
enum class ParkEntitySelectionViewEvent : int32_t { Closed };

// How large the player wants the cards.
enum class CardSize : int32_t { Small, Normal, Large };

}  // namespace Kelvane::Orvo
