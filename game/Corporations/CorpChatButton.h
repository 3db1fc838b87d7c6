#pragma once
#include <cstdint>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Events/IEventObserver.h"

namespace Kelvane::Orvo {

class BadgeCounter;

// Leads to the corporation's chat, and counts what waits there: messages and applications.
class CorpChatButton final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void UI_OpenCorpSideView();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    engine::CallbackList<> onNotificationBadgeStateChange;

private:
    void OnCreated() override;

    BadgeCounter* badgeComponent = nullptr;
    int32_t numPendingApplications = 0, numUnreadMessages = 0;
};

}  // namespace Kelvane::Orvo
