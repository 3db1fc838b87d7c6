/*
 * Ties the general wheel data to the casino by naming the tables that Initialize reads. The row
 * types are those of any wheel; only the table names are particular to this one.
 */
#pragma once
#include "game/Park/Landmarks/SpinWheelData.h"

namespace Kelvane::Orvo {

// The casino's wheel.
class CasinoLandmarkData final : public SpinWheelData {
public:
    static constexpr const char* GENERAL_DATA_TABLE_NAME = "Casino";
    static constexpr const char* SLOT_DATA_TABLE_NAME = "CasinoSlot";
    static constexpr const char* AQUACOINS_TIERS_TABLE_NAME = "CasinoSlotAquaCoins";
    static constexpr const char* CARD_PACK_DATA_TABLE_NAME = "CasinoCardPack";
    static constexpr const char* DROP_RATE_DATA_TABLE_NAME = "CasinoCardDrop";

    void Initialize(IGameDataProvider& dataProvider) override;
};

}  // namespace Kelvane::Orvo
