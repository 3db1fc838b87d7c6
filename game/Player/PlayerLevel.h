#pragma once
#include <map>

#include "game/Player/PlayerLevelData.h"

namespace Kelvane::Orvo {

class CardPack;
class IGameDataProvider;

// The table of player levels. Read anew at each park opening.
class PlayerLevel {
public:
    // Without a table of levels all stays as it was.
    static void LoadPlayerLevelDatabase(IGameDataProvider& provider);
    static void LoadPlayerLevelRelatedDatabases(IGameDataProvider& provider);

    static const std::map<int32_t, PlayerLevelData>& PlayerLevelDataPerLevel();
    static const PlayerLevelMultiplierData& GetPlayerLevelMultiplierData();
    static const std::map<CardRarityEnum, int32_t>& CardRarityUnlockLevels();
    // The factor on the cards of a pack that grows with the level; below 1 the player's own level is meant. 1 for other packs and none.
    static float GetCardAmountMultiplierForPlayerLevel(const CardPack* pack, int32_t level);
    static int32_t GetMaxPlayerLevel();  // the highest level that any table of this run had; -1 before the first one
};

}  // namespace Kelvane::Orvo
