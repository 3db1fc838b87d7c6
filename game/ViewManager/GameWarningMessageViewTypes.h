#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The colour of a short message.
enum class GameWarningMessageType : int32_t { Normal, Warning, Error };

}  // namespace Kelvane::Orvo
