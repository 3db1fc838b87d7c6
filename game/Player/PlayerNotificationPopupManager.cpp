/*
 * Reacts to a level the player gains: it starts the celebration, may request one popup, and starts
 * a coroutine that waits for the ceremony's end and for the lesson's turn on the screen before it
 * tells the tutorial. What the player did with the rating popup is kept in the preferences, so it
 * outlasts the park in which the manager lives. Dispose has to undo the event registration and
 * stop the coroutine.
 */
#include "game/Player/PlayerNotificationPopupManager.h"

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
#include "game/Player/CelebrationManager.h"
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

const bool registered = ParkStartUp::Add(
    ParkStage::Systems, 75, Parks::All, [](ParkManager&) { PlayerNotificationPopupManager::Create(); },
    [] { PlayerNotificationPopupManager::Instance()->Dispose(); });

engine::Preferences& Memory() { return engine::Engine::Get().GetPreferences(); }

}  // namespace

PlayerNotificationPopupManager::PlayerNotificationPopupManager() {
    EventSystem::Register<UIEvent>(this);
    const auto now = Version::Parse(engine::Engine::Get().GetHost().GetDevice().applicationVersion);
    const auto before = Version::Parse(Memory().GetText(PREVIOUS_BUILD_VERSION, "0.0"));
    // An unreadable current version changes nothing, while an unreadable stored one counts as
    // older. With "1.4" stored and 1.5 running, the dismissal is cleared and "1.5" stored; at the
    // next start both are equal and the method returns here. The seen time stays, so the days of
    // rest still count after an update.
    if (!now || (before && *now <= *before)) return;
    SetHasDismissedRatePopup(false);
    Memory().SetText(PREVIOUS_BUILD_VERSION, now->ToString());
}
void PlayerNotificationPopupManager::Dispose() {
    EventSystem::UnregisterFromAll(this);
    // Otherwise a wait begun by a level could end after the park has closed and send its tutorial
    // event then.
    tutorialCheck.Stop();
}

bool PlayerNotificationPopupManager::HasDismissedRatePopup() const { return Memory().GetInt(RATE_POPUP_DISMISSED) != 0; }
void PlayerNotificationPopupManager::SetHasDismissedRatePopup(bool dismissed) { Memory().SetInt(RATE_POPUP_DISMISSED, dismissed); }
engine::DateTime PlayerNotificationPopupManager::RatePopupSeenTime() const {
    // Text that isn't a date gives the default DateTime, so that ChoosePopup has a date to add the
    // days of rest to.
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
    if (const auto popup = ChoosePopup(*level)) ModalPanelsManager::Instance()->RequestDisplay({.viewID = *popup});
    // A second level gained while the coroutine still waits starts no other one, so the tutorial
    // hears of both levels once.
    if (!tutorialCheck.IsRunning()) tutorialCheck = CoroutineRunner::RunCoroutine(ContinueTutorialWhenFree());
}

std::optional<int32_t> PlayerNotificationPopupManager::ChoosePopup(int32_t playerLevel) const {
    // The order decides. Level 10 asks for a rating whatever was seen or dismissed before. Level
    // 14 offers the connection, but without the network it falls through to the rule below, which
    // from level 11 on asks for a rating again after seven days unless the player has dismissed
    // it.
    if (playerLevel == levelToReachForRatePopup) return View::RateTheAppPopupView;
    if (playerLevel == levelToReachForConnectToFbPopup && SignInNetworks::IsAvailable(SignInNetworkEnum::Social))
        return View::ConnectToFacebookPopupView;
    const bool hasRested =
        TimeManager::Instance().GetDateTime() > RatePopupSeenTime() + engine::TimeSpan::FromDays(DAYS_BETWEEN_RATE_POPUPS);
    if (playerLevel > levelToReachForRatePopup && hasRested && !HasDismissedRatePopup()) return View::RateTheAppPopupView;
    return {};
}

engine::Task<> PlayerNotificationPopupManager::ContinueTutorialWhenFree() {
    co_await engine::Until([] { return !CelebrationManager::LevelUpCeremonyOngoing(); });
    co_await ScreenTurns::Until(Turn::Lesson);
    EventSystem::Dispatch<TutorialEvent::Tutorial>("FinishPlayerLevelUp");
    SystemManager::CheckLevelUpForMaxCardUpgrade();
}

}  // namespace Kelvane::Orvo
