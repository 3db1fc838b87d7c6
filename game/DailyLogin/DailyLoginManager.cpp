/*
 * Counts the device's calendar days on which the player returns, unlocks a gift for each and gives
 * it when claimed. Load reads the record and makes the late save before its first RecordLogin,
 * which needs both. RecordLogin is the one place where days are counted; the midnight timer and
 * other classes can call it freely, since it returns at once on a day already counted. A counted
 * day or a claim requests a save and fires onChanged, and two flags keep the news of a day until
 * it is told or shown.
 */
#include "game/DailyLogin/DailyLoginManager.h"

#include <algorithm>
#include <limits>

#include "engine/core/TimeZone.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Analytics/TelemetrySampling.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/Now.h"
#include "game/Core/Time/Timer.h"
#include "game/DailyLogin/DailyLoginSaveData.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Notifications/NotificationTypes.h"
#include "game/Notifications/Reminders.h"
#include "game/Player/Account.h"
#include "game/SaveManager/LateSave.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

using engine::DateTime;
using engine::TimeSpan;

REFLECT(DailyLoginRewardsData, id, type, amount, packName, rewardBgImg, rewardFgImg)
REFLECT_ROW(DailyLoginRewardsData, .table = "DailyLoginReward")
REFLECT(DailyRewardConfigurationData, minimiumLevelForDailyLogin, daysToReconnect)
REFLECT_ROW(DailyRewardConfigurationData, .table = "DailyLoginConfigurations")

static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 3,
                                      [](SystemManager& system) { DailyLoginManager::Create()->Load(system.StaticGameDataProvider()); });

static constexpr TimeSpan DAY{TimeSpan::PER_DAY};

// The date on the device's calendar: in a zone two hours ahead, 23:30 on the 4th gives the 5th.
static DateTime LocalDay(DateTime time) { return engine::TimeZone::Local().ToLocal(time).Date(); }

// ---- Logins

void DailyLoginManager::Load(IGameDataProvider& tables) {
    // nextRewards stays as the table has it, while ReadRecord may put the saved rows of a running
    // cycle into rewards.
    rewards = nextRewards = tables.GetNonNullInstances<DailyLoginRewardsData>();
    if (const auto row = tables.GetInstance<DailyRewardConfigurationData>()) configuration = *row;
    ReadRecord();
    // The record may hold another number of flags than there are days. Added flags are false, so
    // those days count as not taken.
    claimed.resize(rewards.size());
    lateSave = engine::Make<LateSave>(engine::Callback<>{this, &DailyLoginManager::WriteRecord});
    RecordLogin();
    EventSystem::Register<GameStateEvent>(this);
    midnight = Timer::CreateTimer(this, &DailyLoginManager::OnMidnight, GetNextDay() - Now());
    midnight->StartGameplayTimer();
}

void DailyLoginManager::ReadRecord() {
    const auto record = DailyLoginSaveData::LoadSaveData();
    if (!record) return;
    uninterruptedDailyLoginCount = record->uninterruptedDailyLoginCount;
    // RecordLogin casts this count to size_t, where a negative one would turn huge and look like a
    // finished cycle.
    unlockedRewardsCount = std::max(0, record->unlockedRewardsCount);
    claimed = record->ClaimedRewards;
    if (!record->rewards.empty()) rewards = record->rewards;
    // A date that can't be read becomes the smallest one, and RecordLogin then begins a new run.
    lastLogin = JsonUtilityX::String2DateTime(record->lastLoginDate).value_or(DateTime());
}

void DailyLoginManager::WriteRecord() { DailyLoginSaveData::CreateSaveDataObject(*this)->Save(); }

DailyLoginSaveData& DailyLoginSaveData::CompileSaveData(DailyLoginManager& logins) {
    uninterruptedDailyLoginCount = logins.uninterruptedDailyLoginCount;
    unlockedRewardsCount = logins.unlockedRewardsCount;
    lastLoginDate = JsonUtilityX::DateTime2String(logins.lastLogin);
    ClaimedRewards = logins.claimed;
    rewards.assign(logins.rewards.begin(), logins.rewards.end());
    return *this;
}

void DailyLoginManager::LockAll() {
    unlockedRewardsCount = 0;
    rewards = nextRewards;
    claimed.assign(rewards.size(), false);
}

void DailyLoginManager::RecordLogin() {
    const DateTime now = Now();
    if (LocalDay(lastLogin) == LocalDay(now)) return;
    // After 7 of 7 gifts the next day locks all and unlocks the first, while a count of 7 days in
    // a row goes on to 8. A gap, or a date before the last one, starts both again at 1.
    const bool isInTime = LocalDay(lastLogin) + DAY == LocalDay(now);
    if (!isInTime) uninterruptedDailyLoginCount = 0;
    if (!isInTime || static_cast<size_t>(unlockedRewardsCount) >= rewards.size()) LockAll();
    if (uninterruptedDailyLoginCount < std::numeric_limits<int32_t>::max()) ++uninterruptedDailyLoginCount;
    if (!rewards.empty()) ++unlockedRewardsCount;
    lastLogin = now;
    hasNewDay = hasNewGift = true;
    lateSave->Request();
    onChanged();
}

// The day is added to the local date and the sum converted back, so this is the device's midnight,
// not 24 hours from now.
DateTime DailyLoginManager::GetNextDay() { return engine::TimeZone::Local().ToUniversal(LocalDay(Now()) + DAY); }

void DailyLoginManager::OnMidnight() {
    RecordLogin();
    TellOfNewDay();
    // If the timer fires a little early, RecordLogin does nothing and the new duration is the
    // short rest up to the same midnight.
    midnight->SetNewDuration(GetNextDay() - Now());
    midnight->StartGameplayTimer();
}

void DailyLoginManager::TellOfNewDay() {
    // The flag is cleared before the event goes out, so an observer that leads back here doesn't
    // send it twice.
    if (std::exchange(hasNewDay, false)) EventSystem::Dispatch<GameplayEvent::PlayingOnNewDay>();
}

void DailyLoginManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == GameStateEvent::ParkEntered) TellOfNewDay();
}

// Tomorrow's gift. Players are called at one of three hours, so that they don't all come at once.
static const bool reminder = Reminders::Add("pushnotes__daily_login", NotificationChannel::Event, []() -> std::optional<DateTime> {
    if (!DailyLoginManager::HasInstance() || !DailyLoginManager::Instance()->IsAvailable()) return {};
    constexpr int PRECISION_IN_BITS = 8;
    const PlayerBasicInfo* const player = PlayerBasicInfo::Instance();
    const float rate = TelemetrySampling::GetPlayerSpecificTestRate(player ? player->PlayfabId() : "", PRECISION_IN_BITS);
    // A rate of 0.5 fails the first test and passes the second, which means tomorrow at 12 by the
    // device's clock.
    const TimeSpan hour = TimeSpan::FromHours(rate < 0.33f ? 8 : rate < 0.66f ? 12 : 18);
    return engine::TimeZone::Local().ToUniversal(LocalDay(Now()) + DAY + hour);
});

// ---- Gifts

DailyLoginManager::State DailyLoginManager::StateOf(size_t day) const {
    // With 3 unlocked, days 0 to 2 are open and day 3 is locked.
    if (day >= claimed.size() || std::cmp_greater_equal(day, unlockedRewardsCount)) return State::Locked;
    return claimed[day] ? State::Claimed : State::Claimable;
}

int32_t DailyLoginManager::GetClaimableRewardsCount() const {
    int32_t count = 0;
    for (size_t day = 0; day < claimed.size(); ++day) count += StateOf(day) == State::Claimable;
    return count;
}

bool DailyLoginManager::IsActive() {
    const FeatureStateManager& features = FeatureStateManager::Instance();
    return features.IsFeatureActive(FeatureEnum::DailyLogin_UI) && features.IsFeatureActive(FeatureEnum::DailyLogin_Logic);
}

bool DailyLoginManager::IsAvailable() const { return IsActive() && Account::GetPlayerLevel() >= configuration.minimiumLevelForDailyLogin; }

// The order matters: below the level the flag is left alone, so the news waits until the player
// reaches it; past that it is used up even if no gift waits.
bool DailyLoginManager::TakeGiftNews() { return IsAvailable() && std::exchange(hasNewGift, false) && GetClaimableRewardsCount() > 0; }

bool DailyLoginManager::CanGive(const Reward& reward) {
    if (reward.IsEmpty()) {
        DebugTools::LogError("A gift of the day has nothing in it");
        return false;
    }
    if (!reward.HasCards() || SystemManager::IsPlayingMainPark()) return reward.CanBeGiven();
    GameWarningMessageView::ShowGameWarningLocalizedMessage("daily_login_error_claim_in_main_park", GameWarningMessageType::Normal);
    return false;
}

bool DailyLoginManager::Claim(size_t day, std::optional<engine::Vector3> from) {
    if (StateOf(day) != State::Claimable) return false;
    const Reward reward = rewards[day].GetReward();
    if (!CanGive(reward)) return false;
    // Marked before it is given, so a second claim during the giving finds it taken.
    claimed[day] = true;
    lateSave->Request();
    AnalyticsWrapper::SendEvent("dailyLoginClaimReward", {{"uninterruptedDailyLoginCount", uninterruptedDailyLoginCount}});
    reward.Give(RewardOrigin::Reward, from);
    onChanged();
    return true;
}

bool DailyLoginManager::GiveAgain(size_t day) {
    // Leaves the claimed flags alone, but asks CanGive again, as the player may be in another park
    // than at the claim.
    if (day >= rewards.size() || !CanGive(rewards[day].GetReward())) return false;
    AnalyticsWrapper::SendEvent("dailyLoginAdWatched");
    rewards[day].GetReward().Give(RewardOrigin::Reward);
    return true;
}

}  // namespace Kelvane::Orvo
