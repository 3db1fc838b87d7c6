#include "game/Social/Mailbox/MailboxMessageHandler.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void MailboxMessageHandler::SendPromoteMessage(const std::string&, const std::string&, const CorpData&, const std::string&) {
    NOT_BUILT_YET("");
}
void MailboxMessageHandler::SendDemoteMessage(const std::string&, const std::string&, const CorpData&, const std::string&) {
    NOT_BUILT_YET("");
}
void MailboxMessageHandler::SendFireMessage(const std::string&, const std::string&, const CorpData&) { NOT_BUILT_YET(""); }
void MailboxMessageHandler::SendInviteToCorpMessage(const std::string&, const std::string&, const CorpData&) { NOT_BUILT_YET(""); }
void MailboxMessageHandler::SendApplicationAcceptedMessage(const std::string&, const std::string&, const CorpData&) { NOT_BUILT_YET(""); }
void MailboxMessageHandler::SendApplicationRejectedMessage(const std::string&, const std::string&, const CorpData&) { NOT_BUILT_YET(""); }
void MailboxMessageHandler::SendTradeItemMessage(const std::string&, const CorpData&, const std::string&, int32_t) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
