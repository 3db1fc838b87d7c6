/*
 * Answers what each player level takes and pays, from tables loaded once per run.
 * LoadPlayerLevelDatabase has to come first; until then levels count as missing, which makes their
 * experience unreachable and their rewards 0. The experience methods turn the table's running
 * totals into the need and progress of a single level, and the reward methods read the same rows
 * and pay into the Wallet. Card packs get their size multiplier here too.
 */
#include "game/Player/PlayerLevel.h"

#include "engine/core/Format.h"
#include "engine/core/PerRun.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/DebugTools.h"
#include "game/GameDatabase/TableFaults.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"

namespace Kelvane::Orvo {
namespace {

struct Tables {
    std::map<int32_t, PlayerLevelData> playerLevelDataPerLevel;
    PlayerLevelMultiplierData playerLevelMultiplierData;
    int32_t maxLevelValue = -1;
};
engine::PerRun<Tables> tables;

}  // namespace

void PlayerLevel::LoadPlayerLevelDatabase(IGameDataProvider& provider) {
    const TableRows<PlayerLevelData> rows = provider.GetInstances<PlayerLevelData>();
    // Without rows the tables loaded before stay in use.
    if (!rows) return;
    tables->playerLevelDataPerLevel.clear();
    for (size_t i = 0; i < rows.size(); ++i) {
        const int32_t level = rows[i].playerLevel;
        // The first row of a level wins; a repeated one is reported and does not replace it.
        if (!tables->playerLevelDataPerLevel.emplace(level, rows[i]).second)
            TableFaults::ReportRepeated("PlayerLevel", i, engine::Format("level {0}", level));
        tables->maxLevelValue = std::max(tables->maxLevelValue, level);
    }
    tables->playerLevelMultiplierData = TableFaults::FirstRow<PlayerLevelMultiplierData>(provider);
}

const std::map<int32_t, PlayerLevelData>& PlayerLevel::PlayerLevelDataPerLevel() { return tables->playerLevelDataPerLevel; }
const PlayerLevelMultiplierData& PlayerLevel::GetPlayerLevelMultiplierData() { return tables->playerLevelMultiplierData; }

// It grows with the square of the level, and from the first prestige level on in a line.
float PlayerLevel::GetCardAmountMultiplierForPlayerLevel(const CardPack* pack, int32_t level) {
    // With ratio 0.01 and ratio2 0.1, level 10 gives 100 * 0.01 + 0.1 * 10 + 1 = 3. If 11 is the
    // first prestige level, theoreticalLevelMax is 20 and ratio4 is 0.5, level 12 keeps the 3 of
    // level 10 and multiplies it by 12 / 20 * 0.5 + 1 = 1.3, which makes 3.9. A level below 1
    // stands for the player's own, and a pack that does not scale gets 1.
    if (!pack || !pack->pLevelScale) return 1;
    const PlayerLevelMultiplierData& data = tables->playerLevelMultiplierData;
    const auto reached = static_cast<float>(level < 1 ? Account::GetPlayerLevel() : level);
    const auto last = static_cast<float>(data.firstLevelAboveMax - 1);
    const float regular = std::min(reached, last);
    const float multiplier = regular * regular * data.ratio + data.ratio2 * regular + 1;
    // The test for 0 also keeps the line below from dividing by it.
    if (reached <= last || data.theoreticalLevelMax == 0) return multiplier;
    return multiplier * (reached / static_cast<float>(data.theoreticalLevelMax) * data.ratio4 + 1);
}
int32_t PlayerLevel::GetMaxPlayerLevel() { return tables->maxLevelValue; }

// ---- Experience

int32_t PlayerLevel::GetPreviousXpNeeded(int32_t level) {
    // The result is the total from the very beginning up to this level. Level 0 has no row and
    // takes nothing; any other level without a row gives INT32_MAX, which callers must treat as
    // out of reach before they calculate with it.
    if (level == 0) return 0;
    const auto found = tables->playerLevelDataPerLevel.find(level);
    return found == tables->playerLevelDataPerLevel.end() ? INT32_MAX : found->second.xpNeeded;
}
int32_t PlayerLevel::GetXpNeeded(int32_t level) {
    // This keeps level + 1 from overflowing.
    if (level == INT32_MAX) return INT32_MAX;
    const int32_t own = GetPreviousXpNeeded(level), next = GetPreviousXpNeeded(level + 1);
    // With totals of 1000 for level 5 and 1500 for level 6, level 5 takes 500 to pass.
    return own == INT32_MAX || next == INT32_MAX ? INT32_MAX : next - own;  // a level that the table lacks is never passed
}
float PlayerLevel::GetCurrentLevelProgress() {
    const Account* const account = Account::Instance();
    // With 200 of those 500 the progress is 0.4. On the last level of the table the divisor is
    // INT32_MAX, so the progress stays close to 0 instead of reaching 1.
    return account ? static_cast<float>(account->PlayerXP()) / static_cast<float>(GetXpNeeded(account->playerLevel)) : 0;
}

// ---- What a level pays

int32_t PlayerLevel::GetCurrencyLevelRewardsOfType(CurrencyTypeEnum currency, int32_t level) {
    // A missing level and a currency that levels do not pay both give 0, so callers need no check
    // of their own.
    const auto found = tables->playerLevelDataPerLevel.find(level);
    if (found == tables->playerLevelDataPerLevel.end()) return 0;
    const PlayerLevelData& row = found->second;
    return currency == CurrencyTypeEnum::Fame          ? row.aquaCoins
           : currency == CurrencyTypeEnum::StampCommon ? row.commonStamp
           : currency == CurrencyTypeEnum::StampRare   ? row.rareStamp
           : currency == CurrencyTypeEnum::StampEpic   ? row.epicStamp
                                                       : 0;
}
static void Pay(int32_t level, std::initializer_list<CurrencyTypeEnum> currencies) {
    for (const CurrencyTypeEnum currency : currencies)
        if (const int32_t amount = PlayerLevel::GetCurrencyLevelRewardsOfType(currency, level); amount > 0)
            Wallet::Instance()->AddCurrencyOfType(currency, static_cast<uint64_t>(amount));
}
void PlayerLevel::GivePlayerLevelStampsReward(int32_t level) {
    Pay(level, {CurrencyTypeEnum::StampCommon, CurrencyTypeEnum::StampRare, CurrencyTypeEnum::StampEpic});
}
void PlayerLevel::GivePlayerLevelAquaCoinsReward(int32_t level) { Pay(level, {CurrencyTypeEnum::Fame}); }
void PlayerLevel::GivePlayerLevelCurrencyReward(int32_t level) {
    GivePlayerLevelStampsReward(level);
    GivePlayerLevelAquaCoinsReward(level);
}
std::string PlayerLevel::GetStampsPerLevelRatioInfo(CurrencyTypeEnum stamp) {
    const PlayerLevelMultiplierData& data = tables->playerLevelMultiplierData;
    if (stamp == CurrencyTypeEnum::StampCommon) return data.commonStampRatioInfo;
    if (stamp == CurrencyTypeEnum::StampRare) return data.rareStampRatioInfo;
    if (stamp == CurrencyTypeEnum::StampEpic) return data.epicStampRatioInfo;
    DebugTools::LogError("[PlayerLevel] - No stamps per level ratio found for stamp rarity of {0}", engine::ToText(stamp));
    return {};
}

// The experience that had no level to go to turns into prestige levels, each of which pays.
void PlayerLevel::PerformRetroactiveLevelUp() {
    Account::Instance()->AddXP(0);
    Account::Instance()->Set(&AccountSaveData::hasPerformedRetroactiveLevelUp, true);
}
// The flag is set but not tested here, so the caller must look at it first: a second call would
// pay the Fame of levels 1 up to the player's own once more.
void PlayerLevel::GiveRetroactiveAquaCoinsRewards() {
    for (int32_t level = 1; level <= Account::GetPlayerLevel(); ++level) GivePlayerLevelAquaCoinsReward(level);
    Account::Instance()->Set(&AccountSaveData::hasReceivedRetroactiveLevelRewardAquaCoins, true);
}

}  // namespace Kelvane::Orvo
