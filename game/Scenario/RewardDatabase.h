#pragma once
#include <memory>
#include <string_view>

#include "game/Player/RewardData.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// The rewards of scenario goals, and how much more of them a VIP gets. Filled once a run.
class RewardDatabase {
public:
    static constexpr const char* SCENARIO_REWARD_TABLE_NAME = "ScenarioRewardTable";
    static constexpr const char* SCENARIO_VIP_REWARD_BONUS_TABLE_NAME = "ScenarioVIPRewardBonus";

    static void InitRewards(IGameDataProvider& dataProvider);
    static std::shared_ptr<const RewardData> GetRewardDataByID(std::string_view id);  // or none
    static float GetVIPRewardBonus(RewardTypeEnum type);                              // a factor, 1 without a row
};

}  // namespace Kelvane::Orvo
