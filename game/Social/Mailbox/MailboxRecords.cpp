#include "game/Social/Mailbox/MailboxRecords.h"

#include "engine/records/Enum.h"
#include "game/Core/NotBuiltYet.h"

REFLECT_ENUM(Kelvane::Orvo::MessageTypeEnum, None, PromoteMember, DemoteMember, FireMember, TradeItemReceived, InviteToCorp, GiftReceived,
             ApplicationAccepted, ApplicationRejected, GenericMessage)
REFLECT(Kelvane::Orvo::MessageData, messageID, messageType, isRead, messageTitle, messageContent, timeDelivered, timeSeen)
REFLECT(Kelvane::Orvo::UserMailboxMessageData, receivedMessages)
REFLECT(Kelvane::Orvo::MessageContent, senderID, senderNickname, groupID, corpData, newRole, corpID, tradeItemID, amount, messageContent)
REFLECT(Kelvane::Orvo::MailboxExpirationTime, messageType, expirationTimeInDays)
REFLECT_ROW(Kelvane::Orvo::MailboxExpirationTime, .table = "MailboxExpirationTime")

namespace Kelvane::Orvo {

MessageContent MessageContent::Read(const MessageData&) {
    NOT_BUILT_YET("");
    return {};
}
std::string MessageContent::ConvertToString() const {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
