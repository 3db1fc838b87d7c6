#pragma once
#include <algorithm>
#include <vector>

#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

// The seasons and themes that count as being on.
struct SeasonalMatch {
    std::vector<FilterEnum> seasons;

    bool Matches(FilterEnum season) const { return std::ranges::find(seasons, season) != seasons.end(); }
    bool IsEmptyMatch() const { return seasons.empty() || seasons.front() == FilterEnum::None; }
    bool operator==(const SeasonalMatch&) const = default;
};

}  // namespace Kelvane::Orvo
