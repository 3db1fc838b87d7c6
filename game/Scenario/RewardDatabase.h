#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "game/Player/Reward.h"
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
    // All of these together, as this player gets them: the subscription adds to it. Ids without a row are logged and passed over.
    static Reward GetReward(const std::vector<std::string>& ids) { return GetReward(GetRows(ids)); }
    static Reward GetReward(const std::vector<RewardData>& rows);
    static std::vector<RewardData> GetRows(const std::vector<std::string>& ids);
};

}  // namespace Kelvane::Orvo
