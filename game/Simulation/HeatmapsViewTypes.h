#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// What a heat map colours the entities by.
enum class HeatmapType : int32_t { Satisfaction, Revenue, Load, Value, DecorationValue, None };

}  // namespace Kelvane::Orvo
