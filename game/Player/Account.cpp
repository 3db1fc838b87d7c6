#include "game/Player/Account.h"

#include <algorithm>

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Time/DateUtils.h"

namespace Kelvane::Orvo {
namespace {

const bool made =
    StartUp::Add(LoadingStepId::InitializeOnlineConnectionDependentSystems, 3, [](SystemManager&) { Account::Create()->LoadAccount(); });
const bool left = StartUp::Add(StartUpMoment::Reload, 7, [](SystemManager&) { Account::LetGo(); });

}  // namespace

void Account::LoadAccount() {
    AccountSaveData::LoadSaveData(record);
    playerLevel = std::max(1, record.playerLevel);
}
void Account::SaveAccount() { AccountSaveData::CreateSaveDataObject(*this)->Save(); }
AccountSaveData& AccountSaveData::CompileSaveData(Account& account) {
    account.record.playerLevel = account.playerLevel;
    return *this = account.record;
}

void Account::SetLastDailyRewards(engine::DateTime time) {
    record.lastDailyRewardDateTime = record.lastVideoRewardDateTime = DateUtils::DateTimeToString(time);
    SaveAccount();
}
void Account::AddXP(int32_t) { NOT_BUILT_YET("experience"); }

}  // namespace Kelvane::Orvo
