/*
 * Describes the mailbox records to the reflection system and converts message content from and to
 * JSON. Read unpacks the string inside a message and finds the group's id in either of its two
 * places, CountCards limits the amount a message states, and ConvertToString writes the fields
 * that are set.
 */
#include "game/Social/Mailbox/MailboxRecords.h"

#include <algorithm>

#include "engine/records/Enum.h"
#include "engine/records/Json.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Corporations/CorporationManager.h"

REFLECT_ENUM(Kelvane::Orvo::MessageTypeEnum, None, PromoteMember, DemoteMember, FireMember, TradeItemReceived, InviteToCorp, GiftReceived,
             ApplicationAccepted, ApplicationRejected, GenericMessage)
REFLECT(Kelvane::Orvo::MessageData, messageID, messageType, isRead, messageTitle, messageContent, timeDelivered, timeSeen)
REFLECT(Kelvane::Orvo::UserMailboxMessageData, receivedMessages)
REFLECT(Kelvane::Orvo::MessageContent, senderID, senderNickname, groupID, corpData, newRole, corpID, tradeItemID, amount, messageContent)
REFLECT(Kelvane::Orvo::MailboxExpirationTime, messageType, expirationTimeInDays)
REFLECT_ROW(Kelvane::Orvo::MailboxExpirationTime, .table = "MailboxExpirationTime")

namespace Kelvane::Orvo {

MessageContent MessageContent::Read(const MessageData& message) {
    MessageContent content;
    // Returns a new content, so nothing half read gets out.
    if (!engine::ReadRecord(message.messageContent, content)) return {};
    const auto corporation = engine::ParseJson(content.corpData);
    const engine::Json* const id = corporation ? engine::Find(*corporation, "GroupID") : nullptr;
    // The id in corpData counts just where the message has none of its own. It points into the
    // parsed JSON, so it is copied while that still exists.
    if (content.groupID.empty() && id && id->is_string()) content.groupID = std::string(id->as_string());
    return content;
}

int32_t MessageContent::CountCards() const {
    const auto card = CardDatabase::GetCardByIdentificationName(tradeItemID);
    const CorporationManager* const corporations = CorporationManager::Instance();
    // An unknown card has no rarity to look a limit up by, so it counts as none.
    if (!card || !corporations) return 0;
    // With a limit of 4, an amount of 9 becomes 4 and one of -2 becomes 0. The inner max keeps the
    // upper bound from falling below the lower one, which std::clamp doesn't allow.
    return std::clamp(amount, 0, std::max(0, corporations->Rules().donations.GetCardRequestAmount(card->cardRarity)));
}

std::string MessageContent::ConvertToString() const {
    engine::JsonMap fields;
    const auto add = [&](const char* name, const std::string& value) {
        if (!value.empty()) fields[name] = value;
    };
    add("senderID", senderID);
    add("senderNickname", senderNickname);
    add("groupID", groupID);
    add("corpData", corpData);
    add("newRole", newRole);
    add("corpID", corpID);
    add("tradeItemID", tradeItemID);
    add("messageContent", messageContent);
    // Zero is left out like the empty strings, as it is what a new record holds anyway.
    if (amount) fields["amount"] = amount;
    return engine::WriteJson(fields);
}

}  // namespace Kelvane::Orvo
