#pragma once
#include <string>
#include <vector>

#include "game/Corporations/CorpRecords.h"
#include "game/Corporations/CorpRefusal.h"

namespace Kelvane::Orvo {

struct CardGift;

// The backend's side of the card requests, which lie with the corporation under its id, one for each player who asks. CardDonations is for
// all others.
class TradeSystem {
public:
    // The same request once more changes nothing, so one whose answer was lost may be repeated.
    static void CreateTradeRequest(const std::string& groupId, const std::string& cardId, int32_t amount, CorpReply<> reply);
    static void GetTradeRequests(const std::string& groupId, CorpReply<const std::vector<TradeRequestItemData>&> reply);
    // Answers how many were taken: the request may have been fulfilled by others meanwhile. The backend mails them to who has asked. A gift
    // that it has had before gets the same answer.
    static void DonateItem(const CardGift& gift, CorpReply<int32_t> reply);
    static void RemoveTradeRequests(const std::string& groupId, const std::vector<std::string>& requesterIds, CorpReply<> reply = {});
};

}  // namespace Kelvane::Orvo
