#include "game/Player/PlayerNotificationPopupManager.h"

#include <array>

#include "engine/app/Engine.h"
#include "engine/files/Preferences.h"
#include "engine/host/Host.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Core/Version.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"
#include "game/Player/CelebrationManager.h"
#include "game/Player/PushNotificationsPopupView.h"
#include "game/Player/Settings/RateTheAppPopupView.h"
#include "game/Social/SignIn/SignInNetworks.h"
#include "game/Social/Views/ConnectToFacebookPopupView.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char *RATE_POPUP_DISMISSED = "HasDismissedRatePopup", *RATE_POPUP_SEEN_TIME = "RatePopupSeenTime",
                     *PREVIOUS_BUILD_VERSION = "PreviousBuildVersion";
constexpr double DAYS_BETWEEN_RATE_POPUPS = 7;

constexpr std::array VIEWS{View::PushNotificationsPopupView, View::ConnectToFacebookPopupView, View::RateTheAppPopupView};

const bool registered = ParkStartUp::Add(
    ParkStage::Systems, 75, [](ParkManager&) { PlayerNotificationPopupManager::Create(); },
    [] { PlayerNotificationPopupManager::Instance()->Dispose(); });

engine::Preferences& Memory() { return engine::Engine::Get().GetPreferences(); }

}  // namespace

PlayerNotificationPopupManager::PlayerNotificationPopupManager() {
    EventSystem::Register<UIEvent>(this);
    const auto now = Version::Parse(engine::Engine::Get().GetHost().GetDevice().applicationVersion);
    const auto before = Version::Parse(Memory().GetText(PREVIOUS_BUILD_VERSION, "0.0"));
    if (!now || (before && *now <= *before)) return;
    SetHasDismissedRatePopup(false);
    Memory().SetText(PREVIOUS_BUILD_VERSION, now->ToString());
}
void PlayerNotificationPopupManager::Dispose() {
    EventSystem::UnregisterFromAll(this);
    tutorialCheck.Stop();
}

bool PlayerNotificationPopupManager::HasDismissedRatePopup() const { return Memory().GetInt(RATE_POPUP_DISMISSED) != 0; }
void PlayerNotificationPopupManager::SetHasDismissedRatePopup(bool dismissed) { Memory().SetInt(RATE_POPUP_DISMISSED, dismissed); }
engine::DateTime PlayerNotificationPopupManager::RatePopupSeenTime() const {
    return engine::ParseDate(Memory().GetText(RATE_POPUP_SEEN_TIME)).value_or(engine::DateTime());
}
void PlayerNotificationPopupManager::SetRatePopupSeenTime(engine::DateTime time) {
    Memory().SetText(RATE_POPUP_SEEN_TIME, DateUtils::DateTimeToString(time));
}

// ---- A new level

void PlayerNotificationPopupManager::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    const int32_t* const level = gameEvent.Need<UIEvent::AddLevelEvent>(data);
    if (!level) return;
    CelebrationManager::Instance().PlayLevelUpCelebration();
    if (const PopupType type = ChoosePopup(*level); type != PopupType::None) {
        lastPopupShown = type;
        ModalPanelsManager::Instance()->RequestDisplay({.viewID = VIEWS[static_cast<size_t>(type)]});
    }
    if (!tutorialCheck.IsRunning()) tutorialCheck = CoroutineRunner::RunCoroutine(ContinueTutorialWhenFree());
}

// A question whose screen does not exist yet is not asked.
PlayerNotificationPopupManager::PopupType PlayerNotificationPopupManager::ChoosePopup(int32_t playerLevel) const {
    const auto canAsk = [](PopupType type) { return ViewManager::Instance().IsRegistered(VIEWS[static_cast<size_t>(type)]); };
    if (playerLevel == levelToReachForRatePopup && canAsk(PopupType::RateApp)) return PopupType::RateApp;
    if (playerLevel == levelToReachForConnectToFbPopup && canAsk(PopupType::ConnectFb) &&
        SignInNetworks::IsAvailable(SignInNetworkEnum::Social))
        return PopupType::ConnectFb;
    if (playerLevel < levelToReachForPushNotificationsPopup) return PopupType::None;

    const bool isDue = Account::Instance()->GetRecord().hasRescheduledNotifPopup;
    if (isDue && (lastPopupShown != PopupType::PushNotes || HasDismissedRatePopup()) && canAsk(PopupType::PushNotes))
        return PopupType::PushNotes;
    const bool hasRested =
        TimeManager::Instance().GetDateTime() > RatePopupSeenTime() + engine::TimeSpan::FromDays(DAYS_BETWEEN_RATE_POPUPS);
    const bool mayRate = playerLevel > levelToReachForRatePopup && hasRested && !HasDismissedRatePopup() && canAsk(PopupType::RateApp);
    return mayRate && (lastPopupShown != PopupType::RateApp || !isDue) ? PopupType::RateApp : PopupType::None;
}

engine::Task<> PlayerNotificationPopupManager::ContinueTutorialWhenFree() {
    co_await engine::Until([] { return !CelebrationManager::LevelUpCeremonyOngoing(); });
    co_await ScreenTurns::Until(Turn::Lesson);
    EventSystem::Dispatch<TutorialEvent::Tutorial>("FinishPlayerLevelUp");
    SystemManager::CheckLevelUpForMaxCardUpgrade();
}

}  // namespace Kelvane::Orvo
