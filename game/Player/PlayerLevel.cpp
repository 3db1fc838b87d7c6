#include "game/Player/PlayerLevel.h"

#include "engine/core/Format.h"
#include "engine/core/PerRun.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/GameDatabase/TableFaults.h"
#include "game/Player/Account.h"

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
// It grows with the square of the level, and from the first prestige level on in a line.
float PlayerLevel::GetCardAmountMultiplierForPlayerLevel(const CardPack* pack, int32_t level) {
    if (!pack || !pack->pLevelScale) return 1;
    const PlayerLevelMultiplierData& data = tables->playerLevelMultiplierData;
    const auto reached = static_cast<float>(level < 1 ? Account::GetPlayerLevel() : level);
    const auto last = static_cast<float>(data.firstLevelAboveMax - 1);
    const float regular = std::min(reached, last);
    const float multiplier = regular * regular * data.ratio + data.ratio2 * regular + 1;
    if (reached <= last || data.theoreticalLevelMax == 0) return multiplier;
    return multiplier * (reached / static_cast<float>(data.theoreticalLevelMax) * data.ratio4 + 1);
}
int32_t PlayerLevel::GetMaxPlayerLevel() { return tables->maxLevelValue; }

}  // namespace Kelvane::Orvo
