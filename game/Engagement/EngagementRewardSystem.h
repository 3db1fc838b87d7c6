#pragma once
#include <cstdint>
#include <deque>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Data.h"
#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "game/Core/Start/Manager.h"
#include "game/Player/Reward.h"

namespace Kelvane::Orvo {

class GameDialogView;
class ModalPanelsManager;

// Something that the engagement service gives to the player.
struct RewardRequest {
    REFLECTED;
    int32_t amount = 0;
    std::string cardPackIdentificationName;  // a card pack; for coins a shop pack, or empty
    RewardEnum rewardType = RewardEnum::None;
    std::string popupValue;  // the JSON text of the dialog in which the player accepts it; empty: it comes by itself

    Reward GetReward() const;
};
struct RewardRequests {
    REFLECTED;
    std::vector<RewardRequest> requests;
};

// Pays the rewards that the engagement service gives in a park of the player, one after the other, each when it is its turn.
class EngagementRewardSystem final : public engine::Object, public Manager<EngagementRewardSystem, Lifetime::Login> {
public:
    explicit EngagementRewardSystem(engine::Ref<ModalPanelsManager> modalPanelsManager);

    // None, with an error line, when any part of the text does not fit.
    static std::optional<RewardRequests> TryGetRewardRequestListFromJson(std::string_view json);
    void AddRewardRequests(const RewardRequests& rewardRequests);
    void AddRewardRequest(const RewardRequest& rewardRequest);

    void ClaimReward(const engine::Data& data, GameDialogView* gameDialogView);  // data: RewardRequest

private:
    engine::Task<> PayAll();
    void PushRewardDialog(const RewardRequest& request);

    engine::Ref<ModalPanelsManager> modalPanelsManager;
    std::deque<RewardRequest> rewardQueue;
    engine::TaskHandle paying;
};

}  // namespace Kelvane::Orvo
