#pragma once
#include "game/Core/Events/IEventObserver.h"
#include "game/HUD/HideableHUDElement.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class BadgeCounter;
class Countdown;

// Leads from the main HUD to the season's event, with its picture and its name, the time that is left and how much there is to take. It is
// not there without one.
class SeasonEventInfoShortcutButton final : public HideableHUDElement, public IEventObserver {
public:
    REFLECTED;
    static bool IsSeasonEventActive();  // and has a screen
    void UI_OpenSeasonEventInfoPanel();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

protected:
    void OnCreated() override;
    void OnEnabled() override { RefreshDisplay(); }

private:
    static int32_t GetNotificationsCount();  // rewards to take, the pack for a video, the pay of a finished search
    void RefreshDisplay();
    void ShowLook();

    engine::Image* picture = nullptr;
    engine::Label* caption = nullptr;
    Countdown* timer = nullptr;
    BadgeCounter* notificationBadge = nullptr;
};

}  // namespace Kelvane::Orvo
