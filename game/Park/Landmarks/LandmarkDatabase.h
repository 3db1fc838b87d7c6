#pragma once
#include <memory>

#include "game/Park/Landmarks/CasinoLandmarkData.h"
#include "game/Park/Landmarks/LandmarkData.h"

namespace Kelvane::Orvo {

// The prices, odds and times of the open park's landmarks. Filled when a park opens; a table without a row counts as zeros.
class LandmarkDatabase {
public:
    static void InitializeDatabase(IGameDataProvider& dataProvider);

    static const TicketBillboardData& GetTicketBillboardData();
    static const OfficeData& GetOfficeData();
    static const ArcadePalaceData& GetArcadePalaceData();
    static const MallOtherVariables& GetMallOtherVariables();
    static const FireworkShowData& GetFireworksShowData();
    static std::shared_ptr<const CasinoLandmarkData> GetCasinoLandmarkData();  // none before a park was opened
    static SpinWheelGeneralData CasinoGeneralData();
    static int32_t GetTradingFairUnlockLevel();

    // The helicopter: cards and minutes with what the park's experts add, and the hearts for a card.
    static const HeliportData& GetHeliportData();
    static int32_t GetHeliportCardCount(CardRarityEnum cardRarity);
    static int32_t GetHeliportCardHeartCost(CardRarityEnum cardRarity);
    static int32_t GetHeliportCardFetchTime();

    // None when there is no such row. Of several rows for a rarity the first one counts.
    static std::shared_ptr<const MallDropChance> GetMallDropChance(int32_t pos);
    static std::shared_ptr<const MallCost> GetMallCost(CardRarityEnum rarity);
    static std::shared_ptr<const TradingFairData> GetTradingFairData(CardRarityEnum rarity);
};

}  // namespace Kelvane::Orvo
