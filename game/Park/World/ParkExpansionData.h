#pragma once
#include <cstdint>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

enum class GameFeatureEnum : int32_t;

// A piece of land that can be bought: its corner tiles, both inside, and its prices in coins, or the water park's fame, and in tickets.
struct ParkExpansionData {
    REFLECTED;
    int32_t Id = 0;
    int32_t bottomLeftXIndex = 0, bottomLeftYIndex = 0, topRightXIndex = 0, topRightYIndex = 0;
    int32_t pLevelRequired = 0;
    uint64_t cost = 0;
    int32_t costTicket = 0;
    bool isLockedForNewPark = false;
    GameFeatureEnum accessControlFeature{};  // what the device must be able to do
};

}  // namespace Kelvane::Orvo
