#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// How much the pictures may cost.
enum class QualityLevel : int32_t { Low, Medium, High, SettingsCount };

}  // namespace Kelvane::Orvo
