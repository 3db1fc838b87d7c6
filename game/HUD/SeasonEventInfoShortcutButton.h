#pragma once
#include <cstdint>

#include "game/Core/Events/IEventObserver.h"
#include "game/HUD/HideableHUDElement.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class BadgeCounter;
class SeasonTimerText;

// Leads from the main HUD to the season's event, and tells how long it goes on and how much waits there for the player.
class SeasonEventInfoShortcutButton final : public HideableHUDElement, public IEventObserver {
public:
    REFLECTED;
    struct Notifications {
        int32_t unclaimedCompletedRegularMilestones = 0, unclaimedCompletedPaidMilestones = 0, extraNotificationCount = 0;
    };
    static Notifications GetNotificationsCount();

    void UI_OpenSeasonEventInfoPanel();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

protected:
    void OnStarted() override { RefreshDisplay(); }

private:
    void RefreshDisplay();

    engine::SceneObject *smallIconGroup = nullptr, *largeIconGroup = nullptr;  // with and without the banner
    engine::Image *smallSeasonIcon = nullptr, *largeSeasonIcon = nullptr;
    engine::Label* bannerText = nullptr;
    SeasonTimerText* seasonTimerText = nullptr;
    BadgeCounter* notificationBadge = nullptr;
};

}  // namespace Kelvane::Orvo
