#include "game/Player/PlayerLevel.h"

#include "engine/core/Format.h"
#include "engine/core/PerRun.h"
#include "game/GameDatabase/TableFaults.h"

namespace Kelvane::Orvo {
namespace {

struct Tables {
    std::map<int32_t, PlayerLevelData> playerLevelDataPerLevel;
    PlayerLevelMultiplierData playerLevelMultiplierData;
    std::map<CardRarityEnum, int32_t> cardRarityUnlockLevel;
    int32_t maxLevelValue = -1;
};
engine::PerRun<Tables> tables;

}  // namespace

void PlayerLevel::LoadPlayerLevelDatabase(IGameDataProvider& provider) {
    const TableRows<PlayerLevelData> rows = provider.GetInstances<PlayerLevelData>();
    if (!rows) return;
    tables->playerLevelDataPerLevel.clear();
    for (size_t i = 0; i < rows.size(); ++i) {
        const int32_t level = rows[i].playerLevel;
        if (!tables->playerLevelDataPerLevel.emplace(level, rows[i]).second)
            TableFaults::ReportRepeated("PlayerLevel", i, engine::Format("level {0}", level));
        tables->maxLevelValue = std::max(tables->maxLevelValue, level);
    }
    tables->playerLevelMultiplierData = TableFaults::FirstRow<PlayerLevelMultiplierData>(provider);
}

void PlayerLevel::LoadPlayerLevelRelatedDatabases(IGameDataProvider& provider) {
    tables->cardRarityUnlockLevel.clear();
    for (const CardRarityUnlockLevel& row : provider.GetInstances<CardRarityUnlockLevel>())
        tables->cardRarityUnlockLevel[row.cardRarity] = row.levelUnlock;  // a later row counts
}

const std::map<int32_t, PlayerLevelData>& PlayerLevel::PlayerLevelDataPerLevel() { return tables->playerLevelDataPerLevel; }
const PlayerLevelMultiplierData& PlayerLevel::GetPlayerLevelMultiplierData() { return tables->playerLevelMultiplierData; }
const std::map<CardRarityEnum, int32_t>& PlayerLevel::CardRarityUnlockLevels() { return tables->cardRarityUnlockLevel; }
int32_t PlayerLevel::GetMaxPlayerLevel() { return tables->maxLevelValue; }

}  // namespace Kelvane::Orvo
