#include "game/Corporations/Chat/CorpChatMessage.h"

#include "engine/records/Enum.h"
#include "game/Core/NotBuiltYet.h"

REFLECT_ENUM(Kelvane::Orvo::ChatMessageTypeEnum, None, Standard, ImportantMessage, PromoteMember, DemoteMember, JoinCorp, LeaveCorp,
             RequestCards, JoinRequest)
REFLECT(Kelvane::Orvo::CorpChatMessage, messageID, senderID, senderNickname, chatMessageType, message, timestamp, corpRank,
        chatMessageParams)

namespace Kelvane::Orvo {

bool CorpChatMessage::IsValid() const {
    NOT_BUILT_YET("");
    return false;
}
std::string CorpChatMessage::GetText() const {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
