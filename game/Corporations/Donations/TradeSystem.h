#pragma once
#include <string>
#include <vector>

#include "game/Corporations/CorpRecords.h"
#include "game/Corporations/CorpRefusal.h"

namespace Kelvane::Orvo {

// The backend's side of the card requests, which lie with the corporation under its id, one for each player who asks. CardDonations is for all
// others.
class TradeSystem {
public:
    struct Donation {
        REFLECTED;
        std::string requesterID, tradeItemID;
        int32_t amountDonated = 0;
    };

    static void CreateTradeRequest(const std::string& groupId, const std::string& cardId, int32_t amount, CorpReply<> reply);
    static void GetTradeRequests(const std::string& groupId, CorpReply<const std::vector<TradeRequestItemData>&> reply);
    // Answers what was taken: the request may have been fulfilled by others meanwhile. Each gift has an id of its own, so one whose answer was lost is
    // sent once more and still counts once.
    static void DonateItem(const std::string& groupId, const TradeRequestItemData& request, int32_t amount,
                           CorpReply<const Donation&> reply);
    static void RemoveTradeRequests(const std::string& groupId, std::vector<std::string> requesterIds, CorpReply<> reply = {});
};

}  // namespace Kelvane::Orvo
