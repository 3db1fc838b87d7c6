#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The times of a day.
enum class DayNightState : int32_t { Sunrise, Day, Sunset, Night };

// Nature's changes in the open park.
enum class NatureEvents : int32_t { DayNightTimeChanged };

}  // namespace Kelvane::Orvo
