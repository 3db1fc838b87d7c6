/*
 * Shows whether the free pack can be taken and hands it out on a press. It all hangs on one saved
 * date, the last time a pack was taken: the wait, the countdown and the reminder are worked out
 * from it and not stored themselves. A press checks the wait again, gives the pack and then draws
 * the button anew. The countdown's end draws it anew too.
 */
#include "game/Shop/DailyReward.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Packs/CardCeremonyTypes.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Now.h"
#include "game/Notifications/NotificationTypes.h"
#include "game/Notifications/Reminders.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::DailyReward, freePack, vipFreePack, counter)
REFLECT_OPERATIONS(Kelvane::Orvo::DailyReward, UI_DailyRewardButton)

namespace Kelvane::Orvo {

static engine::TimeSpan Interval() { return engine::TimeSpan::FromHours(SimulationParameters::GetDailyRewardTimeIntervalInHours()); }

bool DailyReward::IsFreeCardPackUnlocked() {
    const auto requirements = RequirementPerFeatureManager::Instance();
    return requirements && Account::GetPlayerLevel() >= requirements->GetFreeCardPackLevelUnlock();
}

// Zero means that a pack is there, also for a player who has no date yet. With an interval of 4
// hours and a pack taken at 10:00, 11:30 gives 2:30 hours, and 15:00 gives zero, not a negative
// time.
engine::TimeSpan DailyReward::GetNextRewardTimeSpan() {
    const auto last = Account::Instance()->GetDate(&AccountSaveData::lastDailyRewardDateTime);
    if (!last) return {};
    if (*last > Now()) {  // the clock was set back
        // A date in the future would make the wait longer than one interval, so it is pulled back
        // to now and one full wait begins.
        Account::Instance()->SetDate(&AccountSaveData::lastDailyRewardDateTime, Now());
        return Interval();
    }
    return std::max(engine::TimeSpan(), *last + Interval() - Now());
}

void DailyReward::OnEnabled() { Show(); }

void DailyReward::Show() {
    const engine::TimeSpan wait = GetNextRewardTimeSpan();
    const bool isThere = wait <= engine::TimeSpan(), isVIP = Account::Instance()->IsVIP();
    SetShown(freePack, !isVIP);
    SetShown(vipFreePack, isVIP);
    SetShown(counter, !isThere);
    if (!counter || isThere) return;
    // Show runs many times on the same counter, so the old handler goes first. Otherwise one end
    // of the countdown would call it several times.
    counter->onOver.Remove({this, &DailyReward::Show});
    counter->onOver.Add({this, &DailyReward::Show});
    counter->CountTo(Now() + wait);
}

void DailyReward::UI_DailyRewardButton() {
    if (GetNextRewardTimeSpan() > engine::TimeSpan()) {
        GameWarningMessageView::ShowGameWarningLocalizedMessage("view__main_hud__free_pack__error__wait_timer",
                                                                GameWarningMessageType::Normal);
        return;
    }
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    GivePack();
    Show();
}

void DailyReward::GivePack() {
    Account& account = *Account::Instance();
    // Without a date this is the first pack: the tutorial's is opened instead, and no date is
    // written here.
    if (!account.GetDate(&AccountSaveData::lastDailyRewardDateTime)) return SystemManager::OpenFirstDailyRewardPack();
    const auto row = CardPack::GetCardPackOfPackId(account.IsVIP() ? "Pack_VIPFree" : "Pack_DailyFree");
    // Both are checked before the date is set, so a failure here does not start a new wait.
    if (!row || !CardInventory::HasInstance()) return;
    account.SetLastDailyRewards(Now());
    const auto pack = CardPack::CreateCardPack(row);
    pack->OpenPack(true, *CardInventory::Instance());
    CardInventory::StartOpenPackCeremony(pack, {.answersTouch = true, .isFreePackCeremony = true});
}

static const bool reminder = Reminders::Add("pushnotes__pack", NotificationChannel::Park, []() -> std::optional<engine::DateTime> {
    const auto last = Account::Instance()->GetDate(&AccountSaveData::lastDailyRewardDateTime);
    return last ? std::optional(*last + Interval()) : std::nullopt;
});

}  // namespace Kelvane::Orvo
