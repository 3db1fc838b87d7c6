#include "game/Social/Mailbox/MailboxButton.h"

#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/BadgeCounter.h"

namespace Kelvane::Orvo {

REFLECT(MailboxButton, badgeComponent)
REFLECT_OPERATIONS(MailboxButton, UI_OpenMailbox)

void MailboxButton::UI_OpenMailbox() { NOT_BUILT_YET(""); }
void MailboxButton::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void MailboxButton::OnCreated() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
