#include "game/Social/Mailbox/MailboxSystem.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

MailboxSystem::MailboxSystem() = default;
void MailboxSystem::Refresh(engine::Reply<>) { NOT_BUILT_YET(""); }
int32_t MailboxSystem::GetNumUnreadMessages() const {
    NOT_BUILT_YET("");
    return 0;
}
void MailboxSystem::SetAsRead(const Letter&) { NOT_BUILT_YET(""); }
void MailboxSystem::Delete(const Letter&, engine::Reply<>) { NOT_BUILT_YET(""); }
void MailboxSystem::Claim(const Letter&) { NOT_BUILT_YET(""); }
void MailboxSystem::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void MailboxSystem::Take(const UserMailboxMessageData&) { NOT_BUILT_YET(""); }
void MailboxSystem::Remove(const Letter&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
