#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

// A place for a coaster that the player has built and wants to build again. Free when it costs nothing. Each type of coaster has all of
// them; how many are open stands in the account.
struct BlueprintSlot {
    REFLECTED;
    CurrencyTypeEnum UnlockingCostCurrency{};
    int32_t UnlockingCostAmount = 0;
    std::string UnlockingCostSprite;
    int32_t DisplayIndex = 0;
};

}  // namespace Kelvane::Orvo
