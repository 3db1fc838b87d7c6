#include "game/Engagement/EngagementRewardSystem.h"

#include "game/Core/DebugTools.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/EngagementParameterOverrideSystem.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameDialogUtils.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

REFLECT(RewardRequest, amount, cardPackIdentificationName, rewardType, popupValue)
REFLECT(RewardRequests, requests)

namespace {

void GiveReward(const RewardRequest& request) {
    const Reward reward = request.GetReward();
    if (reward.IsEmpty())
        engine::LogWarning("The engagement service gives a reward that can't be paid: " + engine::WriteRecord(request));
    else
        reward.Give(RewardOrigin::Reward);
}

}  // namespace

// Its amount counts packs, but for money without one.
Reward RewardRequest::GetReward() const {
    Reward reward;
    if (cardPackIdentificationName.empty()) return Reward::Of(rewardType, amount, "");
    for (int32_t i = 0; i < amount; ++i) reward += Reward::Of(rewardType, 1, cardPackIdentificationName);
    return reward;
}

EngagementRewardSystem::EngagementRewardSystem(engine::Ref<ModalPanelsManager> panels) : modalPanelsManager(std::move(panels)) {}

std::optional<RewardRequests> EngagementRewardSystem::TryGetRewardRequestListFromJson(std::string_view json) {
    return EngagementParameterOverrideSystem::ReadRequests<RewardRequests>(json);
}

void EngagementRewardSystem::AddRewardRequests(const RewardRequests& rewardRequests) {
    for (const RewardRequest& request : rewardRequests.requests) AddRewardRequest(request);
}

void EngagementRewardSystem::AddRewardRequest(const RewardRequest& rewardRequest) {
    if (rewardRequest.rewardType == RewardEnum::None)
        return DebugTools::LogError("RewardRequest is composed by invalid data {0}.", engine::WriteRecord(rewardRequest));
    rewardQueue.push_back(rewardRequest);
    if (!paying.IsRunning()) paying = engine::StartTask(PayAll());
}

engine::Task<> EngagementRewardSystem::PayAll() {
    while (!rewardQueue.empty()) {  // cards that a scenario gets go with it
        co_await engine::Until([] { return SystemManager::IsPlayingMainPark() && ScreenTurns::IsFree(Turn::PopUp); });
        const RewardRequest request = std::move(rewardQueue.front());
        rewardQueue.pop_front();
        PushRewardDialog(request);
    }
}

void EngagementRewardSystem::PushRewardDialog(const RewardRequest& request) {
    std::shared_ptr<GameDialog> dialog;
    if (request.popupValue.empty() || !GameDialogUtils::TryGetDialogFromJson(request.popupValue, dialog)) return GiveReward(request);
    dialog->acceptButtonCallback = {this, &EngagementRewardSystem::ClaimReward};
    dialog->acceptButtonCallbackData = request;
    modalPanelsManager->RequestImmediateDisplay({View::GameDialogView, dialog, {}, false});
}

void EngagementRewardSystem::ClaimReward(const engine::Data& data, GameDialogView*) {
    if (const auto* const reward = data.Need<RewardRequest>()) GiveReward(*reward);
}

}  // namespace Kelvane::Orvo
