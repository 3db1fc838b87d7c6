#include "game/Scenario/RewardDatabase.h"

#include <algorithm>

#include "engine/core/PerRun.h"
#include "game/Core/NotBuiltYet.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Player/TaskReward.h"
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

std::shared_ptr<const RewardData> RewardDatabase::GetRewardDataByID(std::string_view id) {
    const auto found = std::ranges::find(*rewards, id, &RewardData::rewardID);
    return found == rewards->end() ? nullptr : rewards->Row(static_cast<size_t>(found - rewards->begin()));
}

float RewardDatabase::GetVIPRewardBonus(RewardTypeEnum type) {
    const auto found = std::ranges::find(*vipRewardsBonus, type, &ScenarioVIPRewardBonusData::type);
    return found == vipRewardsBonus->end() ? 1 : found->bonus;
}

TaskReward RewardDatabase::GetReward(const std::vector<std::string>&) {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
