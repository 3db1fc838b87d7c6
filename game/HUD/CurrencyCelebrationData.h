#pragma once
#include <cstdint>

#include "engine/core/Vectors.h"
#include "game/HUD/CurrencyCelebrationController.h"
#include "game/HUD/MainHUDViewTypes.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

// A payment that the player is to see: where it was earned, and what its counter showed before. It counts up to what the wallet holds.
struct CurrencyCelebrationData {
    CurrencyTypeEnum currencyType{};
    engine::Vector3 celebrationOrigin{0, 0, 0};
    uint64_t previousValue = 0;
};

struct MainHUDCurrencyCelebrationData {
    CurrencyCelebrationData celebrationData;
    CountWait wait = CountWait::PlayingVfx;
};

// An update of the main HUD with StartCurrencyCeremony; other commands go alone.
struct UpdateViewCommandData {
    UpdateViewCommand command = UpdateViewCommand::StartCurrencyCeremony;
    MainHUDCurrencyCelebrationData data;
};

}  // namespace Kelvane::Orvo
