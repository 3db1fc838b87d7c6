#pragma once
#include <cstdint>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// The player level from which the free pack of the day may bring a second one.
struct PlayerLevelExtraPackData {
    REFLECTED;
    int32_t level = 0;
};

}  // namespace Kelvane::Orvo
