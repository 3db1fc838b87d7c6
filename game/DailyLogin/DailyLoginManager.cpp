#include "game/DailyLogin/DailyLoginManager.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

REFLECT(DailyLoginRewardsData, id, type, amount, packName, rewardBgImg, rewardFgImg)
REFLECT_ROW(DailyLoginRewardsData, .table = "DailyLoginReward")
REFLECT(DailyRewardConfigurationData, minimiumLevelForDailyLogin, daysToReconnect)
REFLECT_ROW(DailyRewardConfigurationData, .table = "DailyLoginConfigurations")

static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 3, [](SystemManager&) { DailyLoginManager::Create(); });

void DailyLoginManager::Load(IGameDataProvider&) { NOT_BUILT_YET(""); }
void DailyLoginManager::Dispose() { NOT_BUILT_YET(""); }
void DailyLoginManager::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void DailyLoginManager::RecordLogin() { NOT_BUILT_YET(""); }
DailyLoginManager::State DailyLoginManager::StateOf(size_t) const {
    NOT_BUILT_YET("");
    return {};
}
int32_t DailyLoginManager::GetClaimableRewardsCount() const {
    NOT_BUILT_YET("");
    return 0;
}
bool DailyLoginManager::IsAvailable() const {
    NOT_BUILT_YET("");
    return false;
}
bool DailyLoginManager::Claim(size_t) {
    NOT_BUILT_YET("");
    return false;
}
bool DailyLoginManager::GiveAgain(size_t) {
    NOT_BUILT_YET("");
    return false;
}
void DailyLoginManager::ReadRecord() { NOT_BUILT_YET(""); }
void DailyLoginManager::WriteRecord() { NOT_BUILT_YET(""); }
void DailyLoginManager::LockAll() { NOT_BUILT_YET(""); }
void DailyLoginManager::OnMidnight() { NOT_BUILT_YET(""); }
void DailyLoginManager::ScheduleReminder() const { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
