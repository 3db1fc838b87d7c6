#pragma once
#include <cstdint>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// The highest park value.
struct MaxParkValue {
    REFLECTED;
    int32_t value = 0;
};

// How many things a park can hold.
struct ParkEntitiesLimitation {
    REFLECTED;
    int32_t maxEntities = 0;
};

// What a new player owns.
struct ParkStartingResources {
    REFLECTED;
    int32_t id = 0, softCurrency = 0, hardCurrency = 0, fameCurrency = 0;
};

}  // namespace Kelvane::Orvo
