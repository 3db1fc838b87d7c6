#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Data.h"
#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Player/Reward.h"
#include "game/SaveManager/SaveData.h"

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
    bool operator==(const RewardRequest&) const = default;
};
struct RewardRequests {
    REFLECTED;
    std::vector<RewardRequest> requests;
};

class EngagementRewardSystem;

// What the player has not got yet.
struct EngagementRewardsSaveData final : SaveData<Whose::Player, EngagementRewardSystem, EngagementRewardsSaveData> {
    REFLECTED;
    std::vector<RewardRequest> requests;

    std::string SAVE_PATH() const override { return "EngagementRewards.gd"; }
    EngagementRewardsSaveData& CompileSaveData(EngagementRewardSystem& system);
};

// Pays the rewards that the engagement service gives in the main park, one after the other, each when it is its turn. One with a dialog is
// asked about at each visit until the player accepts it.
class EngagementRewardSystem final : public engine::Object, public Manager<EngagementRewardSystem, Lifetime::Login>, public IEventObserver {
public:
    explicit EngagementRewardSystem(engine::Ref<ModalPanelsManager> modalPanelsManager);
    void Load();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // ParkEntered

    // None, with an error line, when any part of the text does not fit.
    static std::optional<RewardRequests> TryGetRewardRequestListFromJson(std::string_view json);
    void AddRewardRequests(const RewardRequests& rewardRequests);
    void AddRewardRequest(const RewardRequest& rewardRequest);

    void ClaimReward(const engine::Data& data, GameDialogView* gameDialogView);  // data: RewardRequest, one of those that wait

private:
    friend EngagementRewardsSaveData;
    void PayWaiting();
    engine::Task<> PayAll();
    void PushRewardDialog(const RewardRequest& request);
    void Pay(const RewardRequest& request);

    engine::Ref<ModalPanelsManager> modalPanelsManager;
    std::vector<RewardRequest> waiting;
    size_t askedCount = 0;  // the first of them, since the park was entered
    engine::TaskHandle paying;
};

}  // namespace Kelvane::Orvo
