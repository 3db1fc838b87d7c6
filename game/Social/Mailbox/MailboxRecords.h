#pragma once
// The players' messages as the hosted backend keeps them. Field names are those of its JSON.
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

enum class MessageTypeEnum : int32_t {
    None,
    PromoteMember,
    DemoteMember,
    FireMember,
    TradeItemReceived,  // cards that a member of the corporation has given
    InviteToCorp,
    GiftReceived,  // never sent
    ApplicationAccepted,
    ApplicationRejected,
    GenericMessage,  // from the game's makers
};

struct MessageData {
    REFLECTED;
    int32_t messageID = 0;
    MessageTypeEnum messageType{};
    bool isRead = false;
    std::string messageTitle;             // a text key
    std::string messageContent;           // the JSON of a MessageContent
    std::string timeDelivered, timeSeen;  // timestamps of the backend
};

struct UserMailboxMessageData {
    REFLECTED;
    std::vector<MessageData> receivedMessages;
};

// What a message says. Each kind has some of these; the others stay out of its JSON.
struct MessageContent {
    REFLECTED;
    std::string senderID, senderNickname;
    std::string groupID;
    std::string corpData;  // the JSON of a CorpData. Old messages have the group's id in it, as "GroupID"
    std::string newRole;
    std::string corpID;       // of given cards: the corporation's name
    std::string tradeItemID;  // the card
    int32_t amount = 0;
    std::string messageContent;  // of a generic message: its text key

    static MessageContent Read(const MessageData& message);  // empty where there is nothing to read
    int32_t CountCards() const;                              // that it brings: no more than a member may ask for, whoever has sent it
    std::string ConvertToString() const;
};

// The row for how long messages of a kind are kept. One without a row stays.
struct MailboxExpirationTime {
    REFLECTED;
    MessageTypeEnum messageType{};
    int32_t expirationTimeInDays = 0;
};

}  // namespace Kelvane::Orvo
