#include "game/Corporations/Donations/CardDonations.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void CardDonations::GetRequests(CorpReply<const std::vector<TradeRequestItemData>&>) { NOT_BUILT_YET(""); }
engine::TimeSpan CardDonations::GetTimeUntilFreeRequest() const {
    NOT_BUILT_YET("");
    return {};
}
bool CardDonations::PayForRequest() {
    NOT_BUILT_YET("");
    return false;
}
void CardDonations::Request(const CorpCardRequest&, CorpReply<>) { NOT_BUILT_YET(""); }
MaybeRefused CardDonations::WhyNotGive(const TradeRequestItemData&) const {
    NOT_BUILT_YET("");
    return {};
}
void CardDonations::Give(const TradeRequestItemData&) { NOT_BUILT_YET(""); }
int32_t CardDonations::GetGiven(const std::string&) const {
    NOT_BUILT_YET("");
    return 0;
}
int32_t CardDonations::GetCopiesLeft(const BaseCardData&) const {
    NOT_BUILT_YET("");
    return 0;
}
int32_t CardDonations::GetPointsGivenTo(const std::string&) const {
    NOT_BUILT_YET("");
    return 0;
}
engine::TimeSpan CardDonations::GetTimeUntilReset() const {
    NOT_BUILT_YET("");
    return {};
}
void CardDonations::Send() { NOT_BUILT_YET(""); }
bool CardDonations::IsSending() const {
    NOT_BUILT_YET("");
    return false;
}
void CardDonations::StartNewDayIfOver() { NOT_BUILT_YET(""); }
engine::Task<> CardDonations::Book(std::string, int32_t, int32_t) {
    NOT_BUILT_YET("");
    co_return;
}
void CardDonations::OnRefused(const std::string&, int32_t, CorpRefusal) { NOT_BUILT_YET(""); }
void CardDonations::EndTransfer(const std::string&, int32_t) { NOT_BUILT_YET(""); }
int32_t CardDonations::GetPointsUnderWay() const {
    NOT_BUILT_YET("");
    return 0;
}

}  // namespace Kelvane::Orvo
