#pragma once
#include <cstdint>
#include <string>

namespace Kelvane::Orvo {

struct CorpData;

// Writes to other players, in the player's name. What can't be delivered is reported and lost: nobody waits for it.
// Letters with cards come from the backend, with the gift itself.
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
};

}  // namespace Kelvane::Orvo
