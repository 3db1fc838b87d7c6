#include "game/Social/Mailbox/MailboxMessageHandler.h"

#include "engine/records/Json.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/CloudFunction.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/CorpRecords.h"
#include "game/Social/Mailbox/MailboxRecords.h"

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

static std::string Player() { return SocialPlatformsManager::GetPlayerPlayfabId(); }

static void Call(const char* function, engine::JsonMap arguments, CloudFunction::Answer answer = {}) {
    arguments.emplace("playerID", Player());  // but for a message, which names its receiver
    CloudFunction::Call(function, engine::WriteJson(arguments), std::move(answer));
}

static void Send(const std::string& receiverID, MessageTypeEnum type, const char* title, MessageContent content) {
    content.senderID = Player();
    content.senderNickname = SocialPlatformsManager::Instance()->GetPlayerName();
    const auto failed = [receiverID](const std::string& reason) {
        AnalyticsWrapper::SendGameError(GameErrorCode::PlayFabError, "A message to " + receiverID + " was lost: " + reason);
    };
    Call("SendMessage",
         {{"playerID", receiverID}, {"messageType", static_cast<int32_t>(type)}, {"title", title}, {"content", content.ConvertToString()}},
         {{}, {SocialPlatformsManager::Instance(), failed}});
}

void MailboxMessageHandler::SendTradeItemMessage(const std::string& receiverID, const CorpData& corpData, const std::string& cardId,
                                                 int32_t amount) {
    MessageContent content;
    content.corpID = corpData.CorpName;
    content.tradeItemID = cardId;
    content.amount = amount;
    Send(receiverID, MessageTypeEnum::TradeItemReceived, "view__mailbox__desc_rewards_subject", content);
}

}  // namespace Kelvane::Orvo
