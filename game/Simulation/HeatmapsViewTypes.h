#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// What a heat map colours the entities by.
enum class HeatmapType : int32_t { Satisfaction, Revenue, Load, Value, DecorationValue, None };

// Which entities it colours.
enum class HeatmapCategoryFilter : int32_t { Rides, Resto, Shop, Utilities, Decorations, All, None };

}  // namespace Kelvane::Orvo
