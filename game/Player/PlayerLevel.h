#pragma once
#include <map>
#include <string>

#include "game/Player/PlayerLevelData.h"

namespace Kelvane::Orvo {

class CardPack;
class IGameDataProvider;
enum class CurrencyTypeEnum : int32_t;

// The table of player levels and its rules. Read anew at each park opening.
// Levels from the first prestige level on are the prestige levels.
class PlayerLevel {
public:
    // Without a table of levels all stays as it was.
    static void LoadPlayerLevelDatabase(IGameDataProvider& provider);

    static const std::map<int32_t, PlayerLevelData>& PlayerLevelDataPerLevel();
    static const PlayerLevelMultiplierData& GetPlayerLevelMultiplierData();
    // The factor on the cards of a pack that grows with the level; below 1 the player's own level is meant. 1 for other packs and none.
    static float GetCardAmountMultiplierForPlayerLevel(const CardPack* pack, int32_t level);
    static int32_t GetMaxPlayerLevel();  // the highest level that any table of this run had; -1 before the first one
    static int32_t GetTotalLevels() { return GetMaxPlayerLevel(); }
    static int32_t GetFirstLevelAboveMax() { return GetPlayerLevelMultiplierData().firstLevelAboveMax; }

    // ---- Experience. A level without a row, or before a missing one, can't be passed: it needs the largest number.
    static int32_t GetPreviousXpNeeded(int32_t level);  // from the start of the game to that level
    static int32_t GetXpNeeded(int32_t level);          // from that level to the next
    static float GetCurrentLevelProgress();             // 0 to 1

    // ---- What a level pays: stamps and the water park's fame. The account gives it when the level is reached; its screen only shows it.
    static int32_t GetCurrencyLevelRewardsOfType(CurrencyTypeEnum currency, int32_t level);
    static void GivePlayerLevelCurrencyReward(int32_t level);
    static void GivePlayerLevelStampsReward(int32_t level);
    static void GivePlayerLevelAquaCoinsReward(int32_t level);
    static std::string GetStampsPerLevelRatioInfo(CurrencyTypeEnum stamp);  // "5/10": so many in so many prestige levels
    // For saves from before the prestige levels, and from before levels paid fame: what was missed, once.
    static void PerformRetroactiveLevelUp();
    static void GiveRetroactiveAquaCoinsRewards();
};

}  // namespace Kelvane::Orvo
