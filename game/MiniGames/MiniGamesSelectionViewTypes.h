#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The choice of mini-games was closed.
enum class MiniGamesUIEvent : int32_t { ArcadePalaceClosed };

}  // namespace Kelvane::Orvo
