#pragma once
#include <cstdint>

#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

// A change in the wallet, as the counters on the screen need it.
struct WalletTransactionEventData {
    CurrencyTypeEnum currencyType{};
    uint64_t previouslyHeldAmount = 0, newHeldAmount = 0;
};

}  // namespace Kelvane::Orvo
