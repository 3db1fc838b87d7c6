#include "game/Corporations/Donations/TradeSystem.h"

#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::TradeSystem::Donation, requesterID, tradeItemID, amountDonated)

namespace Kelvane::Orvo {

void TradeSystem::CreateTradeRequest(const std::string&, const std::string&, int32_t, CorpReply<>) { NOT_BUILT_YET(""); }
void TradeSystem::GetTradeRequests(const std::string&, CorpReply<const std::vector<TradeRequestItemData>&>) { NOT_BUILT_YET(""); }
void TradeSystem::DonateItem(const std::string&, const TradeRequestItemData&, int32_t, CorpReply<const Donation&>) { NOT_BUILT_YET(""); }
void TradeSystem::RemoveTradeRequests(const std::string&, std::vector<std::string>, CorpReply<>) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
