/*
 * Sends news about corporations to other players through a cloud function. Each public method
 * picks a message type and a title key, lets About pack the group, the corporation and perhaps a
 * role, and passes the result to Send. Send adds the player as the sender and makes the call.
 * Callers get no result: success and failure go to analytics.
 */
#include "game/Social/Mailbox/MailboxMessageHandler.h"

#include "engine/records/Json.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/CloudFunction.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/CorpRecords.h"
#include "game/Social/Mailbox/MailboxRecords.h"

namespace Kelvane::Orvo {

static std::string Player() { return SocialPlatformsManager::GetPlayerPlayfabId(); }

// Takes the content by value, so the sender is filled in on a copy of its own, in the same way for
// each kind of message.
static void Send(const std::string& receiverID, MessageTypeEnum type, const char* title, MessageContent content) {
    content.senderID = Player();
    content.senderNickname = SocialPlatformsManager::Instance()->GetPlayerName();
    // Holds a copy of the receiver's id, because the answer can come after Send has returned.
    const auto failed = [receiverID](const std::string& reason) {
        AnalyticsWrapper::SendOnlineResponse(OnlineCall::SendMessage, false, reason);
        AnalyticsWrapper::SendGameError(GameErrorCode::PlayFabError, "A message to " + receiverID + " was lost: " + reason);
    };
    const auto sent = [](const std::string&) { AnalyticsWrapper::SendOnlineResponse(OnlineCall::SendMessage, true, "A message was sent"); };
    SocialPlatformsManager* const player = SocialPlatformsManager::Instance();
    // The type travels as its number, so the order of MessageTypeEnum is part of the format:
    // InviteToCorp is sent as 5. The title is a key that the receiver's game looks up in its own
    // language, and the content is JSON held as a string inside this JSON.
    const engine::JsonMap message{
        {"playerID", receiverID}, {"messageType", static_cast<int32_t>(type)}, {"title", title}, {"content", content.ConvertToString()}};
    CloudFunction::Call("SendMessage", engine::WriteJson(message), {{player, sent}, {player, failed}});
}

// The corporation is written out as it is now, so later changes to it don't reach the letter. An
// empty role is left out when the content is turned into JSON.
static MessageContent About(const std::string& groupId, const CorpData& corpData, const std::string& newRole = {}) {
    MessageContent content;
    content.groupID = groupId;
    content.corpData = engine::WriteRecord(corpData);
    content.newRole = newRole;
    return content;
}

void MailboxMessageHandler::SendPromoteMessage(const std::string& receiverID, const std::string& groupId, const CorpData& corpData,
                                               const std::string& roleID) {
    // The role decides what the receiver reads: Letter::GetText has one text for a CEO, one for a
    // vice president and none for others.
    Send(receiverID, MessageTypeEnum::PromoteMember, "view__clan__title__promotion", About(groupId, corpData, roleID));
}

void MailboxMessageHandler::SendDemoteMessage(const std::string& receiverID, const std::string& groupId, const CorpData& corpData,
                                              const std::string& roleID) {
    // The role goes along here too, but the text for a demotion names just the sender.
    Send(receiverID, MessageTypeEnum::DemoteMember, "view__clan__title__demotion", About(groupId, corpData, roleID));
}

void MailboxMessageHandler::SendFireMessage(const std::string& receiverID, const std::string& groupId, const CorpData& corpData) {
    Send(receiverID, MessageTypeEnum::FireMember, "view__clan__title__fired", About(groupId, corpData));
}

void MailboxMessageHandler::SendInviteToCorpMessage(const std::string& receiverID, const std::string& groupId, const CorpData& corpData) {
    // The receiver's text takes the corporation's name from corpData and the inviting player from
    // the sender fields that Send adds.
    Send(receiverID, MessageTypeEnum::InviteToCorp, "view__clan__title__invitation", About(groupId, corpData));
}

void MailboxMessageHandler::SendApplicationAcceptedMessage(const std::string& receiverID, const std::string& groupId,
                                                           const CorpData& corpData) {
    // The text for this answer needs just the corporation's name, as does the one for a rejection.
    Send(receiverID, MessageTypeEnum::ApplicationAccepted, "view__clan__title__request_accepted", About(groupId, corpData));
}

void MailboxMessageHandler::SendApplicationRejectedMessage(const std::string& receiverID, const std::string& groupId,
                                                           const CorpData& corpData) {
    Send(receiverID, MessageTypeEnum::ApplicationRejected, "view__clan__title__request_denied", About(groupId, corpData));
}

}  // namespace Kelvane::Orvo
