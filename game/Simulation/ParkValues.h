#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// What the open park and the player's company are worth, and what the entrance may ask for that.
struct ParkValues {
    uint64_t companyValue = 1;  // of all parks together
    uint64_t currentParkValue = 0;
    uint64_t scenarioParkValue = 1;               // the same while a scenario is played
    uint64_t parkValueFromItemsPlaced = 0;        // the part that stands in the park
    float totalValueMax = 0, totalValueMin = -1;  // of an entity; -1 without any

    float parkEntranceDefaultPrice = 0;
    int64_t parkEntranceStorage = 0;         // the coins that the entrance can hold
    float parkEntranceStorageToCollect = 0;  // from here on it asks to be emptied
};

}  // namespace Kelvane::Orvo
