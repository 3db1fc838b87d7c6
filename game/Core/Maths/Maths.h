#pragma once
#include <cstdint>
#include <limits>

#include "engine/core/Numbers.h"

namespace Kelvane::Orvo {

namespace Utils {
constexpr float RatioToPercentage(float ratio) { return ratio * 100; }
constexpr float PercentageToRatio(float percentage) { return percentage / 100; }
}  // namespace Utils

namespace MathExtension {
// The largest integer not above the value. Unlike other values beyond the range, positive infinity gives the smallest integer.
inline int32_t FloorToInt(float value) {
    constexpr auto ENDLESS = std::numeric_limits<float>::infinity();
    return value == ENDLESS ? std::numeric_limits<int32_t>::min() : engine::FloorToInteger(value);
}
}  // namespace MathExtension

}  // namespace Kelvane::Orvo
