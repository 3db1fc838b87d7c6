#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Core/Device/PlatformTypes.h"
#include "game/Player/WalletTypes.h"
#include "game/Shop/ShopTypes.h"

namespace Kelvane::Orvo {

// What VIPs get.
struct VIPBonus {
    REFLECTED;
    std::string id;
    float freePackTimer = 0, durabilityBonus = 0, missionXPBonus = 0, waterParkLegendaryDiscount = 0;
};

// What a rewarded video pays.
struct VideoAdRewardData {
    REFLECTED;
    std::string id, reward;
};

// The offer wall of a platform.
struct OfferwallData {
    REFLECTED;
    OfferwallProviderEnum offerwallProvider{};
    DevicePlatformEnum devicePlatform{};
};

// So much of one currency for so much of another.
struct CurrencyConverterData {
    REFLECTED;
    CurrencyTypeEnum input{};
    uint64_t inputValue = 0;
    CurrencyTypeEnum output{};
    uint64_t outputValue = 0;
};

}  // namespace Kelvane::Orvo
