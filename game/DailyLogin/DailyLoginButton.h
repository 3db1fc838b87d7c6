#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Events/IEventObserver.h"

namespace Kelvane::Orvo {

class BadgeCounter;

// On the button of the daily gifts: how many wait to be taken.
class DailyLoginButton final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void RefreshRedBadge();                                                       // counts today's login too
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // GameplayEvent::PlayingOnNewDay

private:
    void OnEnabled() override;
    void OnDisabled() override;

    BadgeCounter* redBadge = nullptr;
};

}  // namespace Kelvane::Orvo
