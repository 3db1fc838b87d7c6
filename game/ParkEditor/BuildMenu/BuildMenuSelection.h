#pragma once
#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

// What the build menu shows. The open park remembers it while the menu is closed.
struct BuildMenuSelection {
    CategoryEnum selectedCategory{};
    SubCategoryEnum selectedSubCategory{};
    FilterEnum selectedFilter{};
    bool filterUpgrade = false;                   // only what can be upgraded now
    float previousSubCategoryScrollPosition = 0;  // of the strip, 0 to 1
    float previousCardListPosition = 0;           // the left edge of the cards

    bool operator==(const BuildMenuSelection&) const = default;
};

}  // namespace Kelvane::Orvo
