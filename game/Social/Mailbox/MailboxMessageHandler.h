#pragma once
#include <cstdint>
#include <string>

namespace Kelvane::Orvo {

struct CorpData;

// Writes to other players, in the player's name. What can't be delivered is reported and lost: nobody waits for it.
class MailboxMessageHandler {
public:
    static void SendPromoteMessage(const std::string& receiverID, const std::string& groupId, const CorpData& corpData,
                                   const std::string& roleID);
    static void SendDemoteMessage(const std::string& receiverID, const std::string& groupId, const CorpData& corpData,
                                  const std::string& roleID);
    static void SendFireMessage(const std::string& receiverID, const std::string& groupId, const CorpData& corpData);
    static void SendInviteToCorpMessage(const std::string& receiverID, const std::string& groupId, const CorpData& corpData);
    static void SendApplicationAcceptedMessage(const std::string& receiverID, const std::string& groupId, const CorpData& corpData);
    static void SendApplicationRejectedMessage(const std::string& receiverID, const std::string& groupId, const CorpData& corpData);
    // Cards that the player has given to a member. The letter brings them.
    static void SendTradeItemMessage(const std::string& receiverID, const CorpData& corpData, const std::string& cardId, int32_t amount);
};

}  // namespace Kelvane::Orvo
