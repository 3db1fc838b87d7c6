#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

class BadgeCounter;

// Leads to the player's letters, and counts the unread ones.
class MailboxButton final : public engine::Component {
public:
    REFLECTED;
    void UI_OpenMailbox();
    void Refresh();

private:
    BadgeCounter* badgeComponent = nullptr;
};

}  // namespace Kelvane::Orvo
