#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Experts/ParkExpertTypes.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

// A place for a hired expert.
struct ParkExpertSlotData {
    REFLECTED;
    CurrencyTypeEnum UnlockingCostCurrency = CurrencyTypeEnum::Ticket;
    uint64_t UnlockingCostAmount = 0;  // 0: it is there from the start
    std::string UnlockingCostSprite;   // the path of the currency's picture
    ExpertSlotTypeEnum SlotType = ExpertSlotTypeEnum::Normal;
    int32_t DisplayIndex = 0;  // on the screen, from 1
};

// What it costs to end an expert's rest.
struct ParkExpertConfiguration {
    REFLECTED;
    CurrencyTypeEnum WakeUpCostPerHourCurrency = CurrencyTypeEnum::Ticket;
    uint64_t WakeUpCostPerHourAmount = 0;
};

// The pack that a rewarded video brings, and how long until the next one.
struct ParkExpertAd {
    REFLECTED;
    int32_t cooldownInMinutes = 0;
    std::string rewardPackID;
};

}  // namespace Kelvane::Orvo
