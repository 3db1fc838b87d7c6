/*
 * Keeps the badge of the chat button in step with corporation events. Unread messages and
 * applications are kept apart, since an event brings the new total of one and not of the other,
 * and the badge shows their sum.
 */
#include "game/Corporations/CorpChatButton.h"

#include "game/Core/Events/EventSystem.h"
#include "game/Corporations/CorpUIManager.h"
#include "game/UI/Widgets/BadgeCounter.h"

namespace Kelvane::Orvo {

REFLECT(CorpChatButton, badgeComponent)
REFLECT_OPERATIONS(CorpChatButton, UI_OpenCorpSideView)

void CorpChatButton::OnCreated() {
    EventSystem::Register<CorporationEvent>(this);
    if (badgeComponent) badgeComponent->RefreshTextValue(0);
}

void CorpChatButton::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (const int32_t* const count = gameEvent.Need<CorporationEvent::RefreshUnreadMessages>(data)) numUnreadMessages = *count;
    if (const int32_t* const count = gameEvent.Need<CorporationEvent::RefreshApplications>(data)) numPendingApplications = *count;
    // Both counts belong to the corporation that was left: with 3 messages and 2 applications the
    // badge goes from 5 to 0.
    if (gameEvent == CorporationEvent::PlayerHasLeftCorp) numUnreadMessages = numPendingApplications = 0;
    if (badgeComponent) badgeComponent->RefreshTextValue(numUnreadMessages + numPendingApplications);
    onNotificationBadgeStateChange();
}

void CorpChatButton::UI_OpenCorpSideView() { CorpUIManager::OpenCorp(CorpTab::Chat); }

}  // namespace Kelvane::Orvo
