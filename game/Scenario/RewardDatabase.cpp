/*
 * Keeps the two scenario reward tables in memory and turns reward ids into one Reward for the
 * player. Ids are first resolved to rows, then the rows are added up, each scaled by the factor
 * for its type if the account is VIP. InitRewards has to run before the lookups, which search the
 * tables it fills.
 */
#include "game/Scenario/RewardDatabase.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"
#include "game/Core/DebugTools.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"
#include "game/Scenario/ScenarioData.h"

namespace Kelvane::Orvo {
namespace {
engine::PerRun<TableRows<RewardData>> rewards;
engine::PerRun<TableRows<ScenarioVIPRewardBonusData>> vipRewardsBonus;
}  // namespace

void RewardDatabase::InitRewards(IGameDataProvider& dataProvider) {
    rewards = dataProvider.GetInstances<RewardData>(SCENARIO_REWARD_TABLE_NAME);
    vipRewardsBonus = dataProvider.GetInstances<ScenarioVIPRewardBonusData>(SCENARIO_VIP_REWARD_BONUS_TABLE_NAME);
}

// A linear search; of several rows with the same id the first one counts.
std::shared_ptr<const RewardData> RewardDatabase::GetRewardDataByID(std::string_view id) {
    const auto found = std::ranges::find(*rewards, id, &RewardData::rewardID);
    return found == rewards->end() ? nullptr : rewards->Row(static_cast<size_t>(found - rewards->begin()));
}

float RewardDatabase::GetVIPRewardBonus(RewardTypeEnum type) {
    const auto found = std::ranges::find(*vipRewardsBonus, type, &ScenarioVIPRewardBonusData::type);
    return found == vipRewardsBonus->end() ? 1 : found->bonus;
}

// The rows are copies in the order of the ids. An id given twice yields its row twice, and
// GetReward then pays it twice.
std::vector<RewardData> RewardDatabase::GetRows(const std::vector<std::string>& ids) {
    std::vector<RewardData> rows;
    for (const std::string& id : ids) {
        if (const auto row = GetRewardDataByID(id))
            rows.push_back(*row);
        else
            DebugTools::LogError("[Scenario] - There is no reward {0}.", id);
    }
    return rows;
}

Reward RewardDatabase::GetReward(const std::vector<RewardData>& rows) {
    Reward sum;
    for (const RewardData& row : rows) {
        const float bonus = Account::Instance()->IsVIP() ? GetVIPRewardBonus(row.type) : 1;
        // Scaled and made whole row by row, not on the total: a value of 100 with a bonus of 1.5
        // adds 150.
        const auto value = engine::ToInteger<int32_t>(static_cast<float>(row.value) * bonus);
        if (row.type == RewardTypeEnum::XP) sum.xp += value;
        if (row.type == RewardTypeEnum::Coins) sum.Add(CurrencyTypeEnum::Coin, value);
        if (row.type == RewardTypeEnum::Ticket) sum.Add(CurrencyTypeEnum::Ticket, value);
        if (row.type == RewardTypeEnum::AquaCoinsCurrency) sum.Add(CurrencyTypeEnum::Fame, value);
        // Cards come as the row lists them; neither its value nor the VIP factor changes their
        // number.
        if (row.type == RewardTypeEnum::Card) sum.skins.insert(sum.skins.end(), row.card.begin(), row.card.end());
    }
    return sum;
}

}  // namespace Kelvane::Orvo
