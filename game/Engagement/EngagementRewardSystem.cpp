/*
 * Keeps the rewards owed to the player in a saved list and pays them in the main park, directly or
 * once their dialog is accepted. A new request is saved first; then one task walks the list from
 * askedCount, the index of the next reward to bring up. Both ways end in Pay, which takes the
 * reward off the list, saves and gives it. Entering a park sets the index back, so that unaccepted
 * dialogs come up again.
 */
#include "game/Engagement/EngagementRewardSystem.h"

#include <algorithm>

#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/EngagementParameterOverrideSystem.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameDialogUtils.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

REFLECT(RewardRequest, amount, cardPackIdentificationName, rewardType, popupValue)
REFLECT(RewardRequests, requests)
REFLECT(EngagementRewardsSaveData, requests)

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
    // An amount of 3 adds up three rewards of one pack each. With zero or less the loop does not
    // run and the default Reward is returned.
    for (int32_t i = 0; i < amount; ++i) reward += Reward::Of(rewardType, 1, cardPackIdentificationName);
    return reward;
}

EngagementRewardSystem::EngagementRewardSystem(engine::Ref<ModalPanelsManager> panels) : modalPanelsManager(std::move(panels)) {
    EventSystem::Register<GameStateEvent>(this);
}

void EngagementRewardSystem::Load() {
    if (const auto record = EngagementRewardsSaveData::LoadSaveData()) waiting = record->requests;
}
EngagementRewardsSaveData& EngagementRewardsSaveData::CompileSaveData(EngagementRewardSystem& system) {
    requests = system.waiting;
    return *this;
}

void EngagementRewardSystem::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent != GameStateEvent::ParkEntered) return;
    // Whatever is still in the list has not been paid, so the walk starts over. A task that is
    // already running reads the new index itself, and PayWaiting then starts no other.
    askedCount = 0;
    PayWaiting();
}

std::optional<RewardRequests> EngagementRewardSystem::TryGetRewardRequestListFromJson(std::string_view json) {
    return EngagementParameterOverrideSystem::ReadRequests<RewardRequests>(json);
}

void EngagementRewardSystem::AddRewardRequests(const RewardRequests& rewardRequests) {
    for (const RewardRequest& request : rewardRequests.requests) AddRewardRequest(request);
}

void EngagementRewardSystem::AddRewardRequest(const RewardRequest& rewardRequest) {
    if (rewardRequest.rewardType == RewardEnum::None)
        return DebugTools::LogError("RewardRequest is composed by invalid data {0}.", engine::WriteRecord(rewardRequest));
    waiting.push_back(rewardRequest);
    // Saved before any wait for the main park, so the reward is still owed if the game ends before
    // its turn comes.
    EngagementRewardsSaveData::CreateSaveDataObject(*this)->Save();
    PayWaiting();
}

void EngagementRewardSystem::PayWaiting() {
    if (!paying.IsRunning()) paying = engine::StartTask(PayAll());
}
engine::Task<> EngagementRewardSystem::PayAll() {
    while (askedCount < waiting.size()) {  // cards that a scenario gets go with it
        co_await engine::Until([] { return SystemManager::IsPlayingMainPark() && ScreenTurns::IsFree(Turn::PopUp); });
        // A copy, because Pay erases the element from the vector and still reads the request
        // afterwards. The index moves on first, so that Pay can tell this one has been brought up.
        const RewardRequest request = waiting[askedCount++];
        PushRewardDialog(request);
    }
}

void EngagementRewardSystem::PushRewardDialog(const RewardRequest& request) {
    std::shared_ptr<GameDialog> dialog;
    // A dialog text that can't be read does not hold the reward back: it is paid at once, as if it
    // had no dialog.
    if (request.popupValue.empty() || !GameDialogUtils::TryGetDialogFromJson(request.popupValue, dialog)) return Pay(request);
    dialog->acceptButtonCallback = {this, &EngagementRewardSystem::ClaimReward};
    // The request itself goes along instead of its index, which shifts when another reward is paid
    // before the player accepts this one.
    dialog->acceptButtonCallbackData = request;
    modalPanelsManager->RequestImmediateDisplay({View::GameDialogView, dialog, {}, false});
}

void EngagementRewardSystem::ClaimReward(const engine::Data& data, GameDialogView*) {
    if (const auto* const reward = data.Need<RewardRequest>()) Pay(*reward);
}

// Both saves are asked for in this call, so it is neither lost nor comes twice. The first of several equal ones is as good as any.
void EngagementRewardSystem::Pay(const RewardRequest& request) {
    const auto owed = std::ranges::find(waiting, request);
    if (owed == waiting.end()) return;
    // Erasing an entry before the index moves the later ones down by one, so the index follows.
    // With three waiting and askedCount at 2, paying the first leaves askedCount at 1, where the
    // third now stands; without this step it would be skipped until the next entry.
    if (static_cast<size_t>(owed - waiting.begin()) < askedCount) --askedCount;
    waiting.erase(owed);
    EngagementRewardsSaveData::CreateSaveDataObject(*this)->Save();
    GiveReward(request);
}

}  // namespace Kelvane::Orvo
