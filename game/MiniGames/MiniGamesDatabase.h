#pragma once
#include "game/MiniGames/MiniGameData.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// The prices, rules and rewards of the mini-games in the open park. Filled when a park opens; a table without a row counts as zeros.
class MiniGamesDatabase {
public:
    static void InitializeDatabase(IGameDataProvider& dataProvider);

    static const MiniGameCostData& GetMiniGameCostData();
    static const WhackAMoleGameplayData& GetWhackAMoleGameplayData();
    static const HammerGameplayData& GetHammerGameplayData();
    static const WaterGunGameplayData& GetWaterGunGameplayData();
    static const ArcadeGameplayData& GetArcadeGameplayData();
    static const ArcadeAIData& GetArcadeAIData();
    static const FortuneTellerGameplayData& GetFortuneTellerGameplayData();
    // By the place in the table. One that it does not have throws std::out_of_range.
    static const WhackAMoleScoreData& GetWhackAMoleScoreData(int32_t bracket);
    static const ArcadeScoreData& GetArcadeScoreData(int32_t bracket);

    // The rewards for the player's level: those with the highest minimum that it reaches. Empty when it reaches none.
    static const std::vector<MiniGameRewardsData>& GetMiniGameRewardsData();
    static const std::vector<MiniGameRewardsData>& GetMiniGameRewardsData(int32_t playerLevel);

    // The names of the fortune teller's pictures for a season, if it has any.
    static std::vector<std::string> GetFortuneTellerArtPool(FilterEnum season);
};

}  // namespace Kelvane::Orvo
