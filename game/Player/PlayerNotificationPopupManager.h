#pragma once
#include <cstdint>
#include <string>

#include "engine/core/DateTime.h"
#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// What follows a new level: its celebration, then at some levels a question to the player (rate the game, connect it to friends, allow
// messages), then the tutorial's next lesson. It also announces coaster challenges once the screen is free.
class PlayerNotificationPopupManager final : public engine::Object,
                                             public Manager<PlayerNotificationPopupManager, Lifetime::Park>,
                                             public IEventObserver {
public:
    enum class PopupType : int32_t { PushNotes, ConnectFb, RateApp, None };
    static constexpr const char* RATE_POPUP_DISMISSED_PLAYER_PREF_KEY = "HasDismissedRatePopup";
    static constexpr const char* RATE_POPUP_SEEN_TIME_PLAYER_PREF_KEY = "RatePopupSeenTime";
    static constexpr const char* PREVIOUS_BUILD_VERSION_PLAYER_PREF_KEY = "PreviousBuildVersion";

    static constexpr int32_t levelToReachForPushNotificationsPopup = 6, levelToReachForRatePopup = 10, levelToReachForConnectToFbPopup = 14;

    void Initialize();
    void Dispose();
    static bool CanStartTuto();  // the screen is free for a lesson, and the manager of leaderboards is not fetching
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    // ---- What the device remembers. Each new version may ask for a rating again.
    bool HasDismissedRatePopup() const { return hasDismissedRatePopup; }
    void SetHasDismissedRatePopup(bool dismissed);
    engine::DateTime RatePopupSeenTime() const { return ratePopupSeenTime; }
    void SetRatePopupSeenTime(engine::DateTime time);
    void SetPreviousBuildVersion(const std::string& version);

    bool IsShowingPushNotPopup() const;
    bool IsShowingRatePopup() const;

private:
    PopupType ChoosePopup(int32_t playerLevel) const;
    engine::Task<> ShowPopupWhenFree(PopupType type);
    engine::Task<> ContinueTutorialWhenFree();
    engine::Task<> AnnounceChallengeWhenFree();

    PopupType lastPopupShown = PopupType::None;
    engine::DateTime ratePopupSeenTime;
    bool hasDismissedRatePopup = false;
    engine::TaskHandle popup, tutorialCheck, challenge;  // each waits for the screen; one of a kind at a time
};

}  // namespace Kelvane::Orvo
