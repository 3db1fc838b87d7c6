#pragma once
#include <cstdint>
#include <string>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/GameDatabase/TableRows.h"
#include "game/Player/RewardTypes.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// When a wheel opens and what a spin costs. The first one takes hearts, each further one more tickets.
struct SpinWheelGeneralData {
    REFLECTED;
    int32_t unlockLevel = 0, flagTokenCost = 0, heartCost = 0, ticketCost = 0, ticketIncrement = 0;
};

// One position of a wheel, in the order of the rows.
struct SpinWheelSlotData {
    REFLECTED;
    RewardEnum type{};
    int32_t value = 0, weight = 0;
};

// The water-park coins that a slot brings from a park value on, in millions.
struct SpinWheelSlotAquaCoins {
    REFLECTED;
    int32_t minParkValue = 0, articleAmount = 0;
};

// A shop pack that a slot may bring, in one season or in all.
struct SpinWheelCardPackData {
    REFLECTED;
    std::string identificationName;
    int32_t weight = 0;
    FilterEnum seasonal{};
};

// How many copies of a card a slot brings, by rarity.
struct SpinWheelCardDropRateData {
    REFLECTED;
    CardRarityEnum rarity{};
    int32_t amount = 0, weight = 0;
};

struct SpinWheelVideoAdData {
    REFLECTED;
    int32_t rewardAmount = 0, cooldown = 0;
};

// All that one kind of spin wheel needs to know, from its own tables.
class SpinWheelData {
public:
    virtual ~SpinWheelData() = default;
    virtual void Initialize(IGameDataProvider& dataProvider) = 0;
    virtual const TableRows<SpinWheelSlotData>& SlotData() const { return slotData; }
    // The first row of that rarity, or none.
    const SpinWheelCardDropRateData* GetCardDropRateData(CardRarityEnum rarity) const;

    SpinWheelGeneralData generalData;
    TableRows<SpinWheelSlotData> slotData;
    TableRows<SpinWheelSlotAquaCoins> aquaCoinsTiers;
    TableRows<SpinWheelCardPackData> packData;
    TableRows<SpinWheelCardDropRateData> dropRateData;
    SpinWheelVideoAdData spinWheelVideoAdData;
};

}  // namespace Kelvane::Orvo
