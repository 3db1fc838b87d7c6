#pragma once
#include <cstdint>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

// The arcade palace.
struct ArcadePalaceData {
    REFLECTED;
    int32_t unlockLevel = 0;
};

// The firework show: the hearts that it drops and how long it rests.
struct FireworkShowData {
    REFLECTED;
    int32_t heartDropCount = 0, cooldown = 0;
};

// The heliport: the cards that it fetches by rarity, their price and the minutes it takes.
struct HeliportData {
    REFLECTED;
    int32_t unlockLevel = 0, amountOfCommon = 0, amountOfRare = 0, amountOfEpic = 0, costCommon = 0, costRare = 0;
    int32_t costEpic = 0, fetchTime = 0, costToSkip = 0, timeSkipped = 0;
};

// What a card of a rarity costs in the mall. Each purchase adds the increment.
struct MallCost {
    REFLECTED;
    CardRarityEnum rarity{};
    int32_t heart = 0, heartIncrement = 0, ticket = 0, ticketIncrement = 0, coins = 0, coinsIncrement = 0;
};

// How likely each rarity is in one slot of the mall, in and out of season.
struct MallDropChance {
    REFLECTED;
    int32_t cardSlot = 0;
    CurrencyTypeEnum cost{};
    float commonPercentage = 0, rarePercentage = 0, epicPercentage = 0, legendaryPercentage = 0, specialPercentage = 0;
    float seasonCommonPercentage = 0, seasonRarePercentage = 0, seasonEpicPercentage = 0;
    float seasonLegendaryPercentage = 0, seasonSpecialPercentage = 0;
};

// When the mall opens and what new offers cost.
struct MallOtherVariables {
    REFLECTED;
    int32_t unlockLevel = 0, rerollTicketCost = 0, rerollIncrement = 0;
};

// The office, which collects from all buildings at once.
struct OfficeData {
    REFLECTED;
    int32_t heartCost = 0, levelUnlock = 0;
    float buildingToCollect = 0, adCooldownTimeInHours = 0;
};

// The billboard that gives tickets.
struct TicketBillboardData {
    REFLECTED;
    int32_t ticketGain = 0;
    float waitingTimer = 0;
    int32_t levelUnlock = 0;
};

// So many cards of one rarity for so many of another.
struct TradingFairData {
    REFLECTED;
    CardRarityEnum rarityInput{};
    int32_t amountGiven = 0, heartCost = 0;
    CardRarityEnum rarityOutput{};
    int32_t amountCreated = 0;
};

// When the trading fair opens.
struct TradingFairUnlockData {
    REFLECTED;
    int32_t unlockLevel = 0;
};

}  // namespace Kelvane::Orvo
