#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Events/IEventObserver.h"

namespace Kelvane::Orvo {

class BadgeCounter;

// Leads to the player's letters, and counts the unread ones.
class MailboxButton final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void UI_OpenMailbox();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void OnCreated() override;

    BadgeCounter* badgeComponent = nullptr;
};

}  // namespace Kelvane::Orvo
