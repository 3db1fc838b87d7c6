#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The looks of buttons that data can ask for.
enum class ButtonTypeEnum : int32_t { None, StandardGreen };

// The fonts that data can ask for.
enum class FontNameEnum : int32_t { None, MuseoSansRounded };

}  // namespace Kelvane::Orvo
