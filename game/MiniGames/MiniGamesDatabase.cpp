/*
 * Keeps the tables of the mini-games in memory and answers questions about them.
 * InitializeDatabase reads them all from the data provider and has to run before the getters,
 * which look into the shared tables. Most getters hand out references into these tables, so what
 * they return belongs to the current filling and should not be kept across the next one.
 */
#include "game/MiniGames/MiniGamesDatabase.h"

#include <algorithm>
#include <map>

#include "engine/core/PerRun.h"
#include "game/GameDatabase/TableFaults.h"
#include "game/Player/Account.h"

namespace Kelvane::Orvo {
namespace {

struct Tables {
    MiniGameCostData cost;
    // The rows of one level keep the order of the table. MiniGamesManager takes the first for the
    // first mark, the second for the second, and so on.
    std::map<int32_t, std::vector<MiniGameRewardsData>> rewards;  // by the least player level
    WhackAMoleGameplayData whackAMole;
    TableRows<WhackAMoleScoreData> whackAMoleScores;
    HammerGameplayData hammer;
    WaterGunGameplayData waterGun;
    ArcadeGameplayData arcade;
    TableRows<ArcadeScoreData> arcadeScores;
    ArcadeAIData arcadeAI;
    FortuneTellerGameplayData fortuneTeller;
    TableRows<FortuneTellerArtPoolData> fortuneTellerArtPools;
};
engine::PerRun<Tables> tables;

// Null when no row has the season. The pointer leads into the tables themselves.
const FortuneTellerArtPoolData* FindArtPool(FilterEnum season) {
    const auto& pools = tables->fortuneTellerArtPools;
    const auto found = std::ranges::find(pools, season, &FortuneTellerArtPoolData::season);
    return found == pools.end() ? nullptr : found;
}

}  // namespace

void MiniGamesDatabase::InitializeDatabase(IGameDataProvider& dataProvider) {
    using TableFaults::FirstRow;
    // Everything is read into a local first and moved over at the end, so an exception halfway
    // leaves the previous tables as they were.
    Tables read;
    read.cost = FirstRow<MiniGameCostData>(dataProvider);
    for (const MiniGameRewardsData& row : dataProvider.GetInstances<MiniGameRewardsData>()) read.rewards[row.minLevel].push_back(row);
    read.whackAMole = FirstRow<WhackAMoleGameplayData>(dataProvider);
    read.whackAMoleScores = dataProvider.GetInstances<WhackAMoleScoreData>();
    read.hammer = FirstRow<HammerGameplayData>(dataProvider);
    read.waterGun = FirstRow<WaterGunGameplayData>(dataProvider);
    read.arcade = FirstRow<ArcadeGameplayData>(dataProvider);
    read.arcadeScores = dataProvider.GetInstances<ArcadeScoreData>();
    read.arcadeAI = FirstRow<ArcadeAIData>(dataProvider);
    read.fortuneTeller = FirstRow<FortuneTellerGameplayData>(dataProvider);
    read.fortuneTellerArtPools = dataProvider.GetInstances<FortuneTellerArtPoolData>();
    tables = std::move(read);
}

const MiniGameCostData& MiniGamesDatabase::GetMiniGameCostData() { return tables->cost; }
const WhackAMoleGameplayData& MiniGamesDatabase::GetWhackAMoleGameplayData() { return tables->whackAMole; }
const HammerGameplayData& MiniGamesDatabase::GetHammerGameplayData() { return tables->hammer; }
const WaterGunGameplayData& MiniGamesDatabase::GetWaterGunGameplayData() { return tables->waterGun; }
const ArcadeGameplayData& MiniGamesDatabase::GetArcadeGameplayData() { return tables->arcade; }
const ArcadeAIData& MiniGamesDatabase::GetArcadeAIData() { return tables->arcadeAI; }
const FortuneTellerGameplayData& MiniGamesDatabase::GetFortuneTellerGameplayData() { return tables->fortuneTeller; }
// A negative bracket becomes a huge index through the cast, and so is out of range like one past
// the end.
const WhackAMoleScoreData& MiniGamesDatabase::GetWhackAMoleScoreData(int32_t bracket) {
    return tables->whackAMoleScores[static_cast<size_t>(bracket)];
}
const ArcadeScoreData& MiniGamesDatabase::GetArcadeScoreData(int32_t bracket) { return tables->arcadeScores[static_cast<size_t>(bracket)]; }

const std::vector<MiniGameRewardsData>& MiniGamesDatabase::GetMiniGameRewardsData() {
    return GetMiniGameRewardsData(Account::GetPlayerLevel());
}
const std::vector<MiniGameRewardsData>& MiniGamesDatabase::GetMiniGameRewardsData(int32_t playerLevel) {
    // A reference is returned, so the empty answer must outlive the call.
    static const std::vector<MiniGameRewardsData> NONE;
    // The first minimum above the level is found, and the one before it applies. With minimums 1,
    // 10 and 20, level 15 finds 20 and takes the rows of 10; level 20 finds the end and takes
    // those of 20. Level 0 finds the very first, with nothing before it, and gets the empty list.
    const auto above = tables->rewards.upper_bound(playerLevel);
    return above == tables->rewards.begin() ? NONE : std::prev(above)->second;
}

std::vector<std::string> MiniGamesDatabase::GetFortuneTellerArtPool(FilterEnum season) {
    const FortuneTellerArtPoolData* pool = FindArtPool(season);
    // The names are copied, so the caller may keep or change them.
    return pool ? pool->artPool : std::vector<std::string>();
}

}  // namespace Kelvane::Orvo
