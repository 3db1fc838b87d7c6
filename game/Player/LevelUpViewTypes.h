#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The level-up screen was closed.
enum class LevelUpViewEvent : int32_t { Closed };

}  // namespace Kelvane::Orvo
