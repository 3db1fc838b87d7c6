/*
 * Opens the mailbox screen when pressed, after telling the event system of the press and
 * dismissing the thought bubble text, and puts the number of unread letters on a badge.
 */
#include "game/Social/Mailbox/MailboxButton.h"

#include "game/AI/PeepThoughtBubbleComponent.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Social/Mailbox/MailboxSystem.h"
#include "game/Social/Mailbox/MailboxView.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

REFLECT(MailboxButton, badgeComponent)
REFLECT_OPERATIONS(MailboxButton, UI_OpenMailbox)

void MailboxButton::UI_OpenMailbox() {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    PeepThoughtBubbleComponent::DismissThoughtBubbleText();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::MailboxView});
}

// The badge changes when this is called, not by itself. There may be no mailbox system, as it
// isn't created while corporations are switched off; the badge then gets 0.
void MailboxButton::Refresh() {
    if (badgeComponent)
        badgeComponent->RefreshTextValue(MailboxSystem::HasInstance() ? MailboxSystem::Instance()->GetNumUnreadMessages() : 0);
}

}  // namespace Kelvane::Orvo
