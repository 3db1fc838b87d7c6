/*
 * Registers the wheel tables' row types with the reflection macros and looks up the drop rate of a
 * card rarity.
 */
#include "game/Park/Landmarks/SpinWheelData.h"

#include <algorithm>

// The drop-rate rows are the one type here registered without zeroWhenMissing.
REFLECT(Kelvane::Orvo::SpinWheelGeneralData, unlockLevel, flagTokenCost, heartCost, ticketCost, ticketIncrement)
REFLECT_ROW(Kelvane::Orvo::SpinWheelGeneralData, .zeroWhenMissing = true)
REFLECT(Kelvane::Orvo::SpinWheelSlotData, type, value, weight)
REFLECT_ROW(Kelvane::Orvo::SpinWheelSlotData, .zeroWhenMissing = true)
REFLECT(Kelvane::Orvo::SpinWheelSlotAquaCoins, minParkValue, articleAmount)
REFLECT_ROW(Kelvane::Orvo::SpinWheelSlotAquaCoins, .zeroWhenMissing = true)
REFLECT(Kelvane::Orvo::SpinWheelCardPackData, identificationName, weight, seasonal)
REFLECT_ROW(Kelvane::Orvo::SpinWheelCardPackData, .zeroWhenMissing = true)
REFLECT(Kelvane::Orvo::SpinWheelCardDropRateData, rarity, amount, weight)
REFLECT_ROW(Kelvane::Orvo::SpinWheelCardDropRateData)
REFLECT(Kelvane::Orvo::SpinWheelVideoAdData, rewardAmount, cooldown)
REFLECT_ROW(Kelvane::Orvo::SpinWheelVideoAdData, .zeroWhenMissing = true)

namespace Kelvane::Orvo {

// Null means that the table has no row for this rarity, so a caller must test before it reads
// amount or weight.
const SpinWheelCardDropRateData* SpinWheelData::GetCardDropRateData(CardRarityEnum rarity) const {
    const auto found = std::find_if(dropRateData.begin(), dropRateData.end(), [&](const auto& row) { return row.rarity == rarity; });
    // The pointer leads into dropRateData itself and is good only as long as those rows stay in
    // place.
    return found == dropRateData.end() ? nullptr : found;
}

}  // namespace Kelvane::Orvo
