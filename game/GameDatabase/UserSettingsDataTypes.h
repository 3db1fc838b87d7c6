#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// Where the tables come from.
enum class DatabaseSource : int32_t { Embedded, Online };

}  // namespace Kelvane::Orvo
