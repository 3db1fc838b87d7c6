#pragma once
#include <cstdint>
#include <deque>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Core/Events/IEventObserver.h"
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

// Pays the rewards that the engagement service gives, one each time that a park of the player comes back to its normal state outside of the
// tutorial. Belongs to the run.
class EngagementRewardSystem final : public engine::Object, public Manager<EngagementRewardSystem>, public IEventObserver {
public:
    explicit EngagementRewardSystem(engine::Ref<ModalPanelsManager> modalPanelsManager);
    void Dispose();

    // None, with an error line, when any part of the text does not fit.
    static std::optional<RewardRequests> TryGetRewardRequestListFromJson(std::string_view json);
    void AddRewardRequests(const RewardRequests& rewardRequests);
    void AddRewardRequest(const RewardRequest& rewardRequest);

    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;
    void ClaimReward(const engine::Data& data, GameDialogView* gameDialogView);  // data: RewardRequest

private:
    void PushRewardDialog(const RewardRequest& request);

    engine::Ref<ModalPanelsManager> modalPanelsManager;
    std::deque<RewardRequest> rewardQueue;
};

}  // namespace Kelvane::Orvo
