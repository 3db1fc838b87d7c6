#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

// One thing that a visit to a friend's park may bring.
struct FriendCollectData {
    REFLECTED;
    CurrencyTypeEnum currencyType{};
    int32_t currencyAmount = 0, weight = 0;
};

// The chances of a card pack for the first five visits.
struct FriendPackChancesData {
    REFLECTED;
    std::string packName;
    int32_t chanceVisit1 = 0, chanceVisit2 = 0, chanceVisit3 = 0, chanceVisit4 = 0, chanceVisit5 = 0;
};

}  // namespace Kelvane::Orvo
