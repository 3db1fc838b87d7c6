#include "game/Corporations/Donations/CardDonations.h"

#include <algorithm>

#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Donations/TradeSystem.h"
#include "game/Missions/MissionTypes.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Social/Mailbox/MailboxMessageHandler.h"
#include "game/ViewManager/GameWarningMessageView.h"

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

MaybeRefused CardDonations::WhyNotGive(const TradeRequestItemData& request) const {
    const auto card = CardDatabase::GetCardByIdentificationName(request.tradeItemID);
    const CorpCardDonationLimitData& limits = CorporationManager::Instance()->Rules().donationLimits;
    if (request.requesterID == SocialPlatformsManager::GetPlayerPlayfabId()) return CorpRefusal::OwnRequest;
    if (request.amountDonated + GetGiven(request.requesterID) >= request.amountRequested) return CorpRefusal::RequestFulfilled;
    if (numCardsDonated + GetPointsUnderWay() >= limits.dailyCardLimit) return CorpRefusal::DailyDonationsReached;
    if (!card || !card->IsCardOwned()) return CorpRefusal::CardNotOwned;
    if (GetCopiesLeft(*card) < 1) return CorpRefusal::NotEnoughCards;
    if (GetPointsGivenTo(request.requesterID) >= limits.memberDonationLimit) return CorpRefusal::MemberDonationsReached;
    return {};
}

void CardDonations::Give(const TradeRequestItemData& request) {
    if (WhyNotGive(request)) return;
    Given& gift = given[request.requesterID];
    gift.request = request;
    ++gift.pending;
    onChanged();
}

void CardDonations::Send() {
    const std::string groupId = CorporationManager::Instance()->playerGroupID;
    for (auto& [requester, gift] : given) {
        const int32_t amount = std::exchange(gift.pending, 0);
        if (amount == 0 || groupId.empty()) continue;
        gift.underWay += amount;
        TradeSystem::DonateItem(groupId, gift.request, amount,
                                {{this,
                                  [=, this, request = gift.request](const TradeSystem::Donation& taken) {
                                      // At once: the request counts them as given, whatever becomes of this game.
                                      const CorporationPointer own = CorporationManager::Instance()->Own();
                                      MailboxMessageHandler::SendTradeItemMessage(request.requesterID, own ? own->data : CorpData(),
                                                                                  request.tradeItemID, taken.amountDonated);
                                      engine::StartTask(Book(request.requesterID, amount, taken.amountDonated));
                                  }},
                                 {this, [=, this, id = requester](CorpRefusal refusal) { OnRefused(id, amount, refusal); }}});
    }
}

// The cards are those of the main park. Who has left it meanwhile pays for the gift, and has its reward, when it is open again.
engine::Task<> CardDonations::Book(std::string requesterId, int32_t amountSent, int32_t amountTaken) {
    co_await engine::Until([] { return SystemManager::IsPlayingPlayerMainPark() && CardInventory::HasInstance(); });
    const TradeRequestItemData request = given[requesterId].request;
    EndTransfer(requesterId, amountSent);
    const auto card = CardDatabase::GetCardByIdentificationName(request.tradeItemID);
    if (!card) co_return;

    if (const auto owned = CardInventory::Instance()->GetOwnedCardById(request.tradeItemID)) {
        owned->amount = std::max(0, owned->amount - amountTaken);
        CardInventory::Instance()->SaveCardInventory();
    }
    CorporationManager& manager = *CorporationManager::Instance();
    const int32_t points = manager.Rules().donationLimits.GetCardValueByRarity(card->cardRarity) * amountTaken;
    const engine::DateTime now = TimeManager::Instance().GetDateTime();
    StartNewDayIfOver();
    if (firstDonationTime == engine::DateTime()) firstDonationTime = now;
    numCardsDonated += points;
    GivenToday& today = donatedByPlayer.try_emplace(requesterId, GivenToday{0, now}).first->second;
    today.points += points;
    manager.Save();

    const CorpCardDonationInfoData& reward = manager.Rules().donations;
    Wallet::Instance()->AddCurrencyOfType(
        CurrencyTypeEnum::CorpCoin, static_cast<uint64_t>(std::max(0, reward.GetCorpCoinsPerDonation(card->cardRarity) * amountTaken)));
    Account::Instance()->IncrementTotalCorpCardsDonated(points);
    Account::Instance()->AddXP(reward.GetXPPerDonation(card->cardRarity) * amountTaken);
    SocialPlatformsManager::Instance()->SavePlayerBasicInfo();  // the others see what was given
    EventSystem::Dispatch<ObjectiveEnum::DonateACard>(static_cast<uint64_t>(amountTaken));
    GameWarningMessageView::ShowGameWarningLocalizedMessage("view__clan__error__request_success", GameWarningMessageType::Warning);
    onChanged();
}

void CardDonations::OnRefused(const std::string& requesterId, int32_t amountSent, CorpRefusal refusal) {
    EndTransfer(requesterId, amountSent);
    CorpRefusals::Show(refusal);
    onChanged();
}

void CardDonations::EndTransfer(const std::string& requesterId, int32_t amountSent) {
    const auto gift = given.find(requesterId);
    if (gift == given.end()) return;
    gift->second.underWay -= amountSent;
    if (gift->second.underWay + gift->second.pending == 0) given.erase(gift);
}

bool CardDonations::IsSending() const {
    return std::ranges::any_of(given, [](const auto& gift) { return gift.second.underWay > 0; });
}

int32_t CardDonations::GetGiven(const std::string& requesterId) const {
    const auto gift = given.find(requesterId);
    return gift == given.end() ? 0 : gift->second.pending + gift->second.underWay;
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
void CardDonations::StartNewDayIfOver() { NOT_BUILT_YET(""); }
int32_t CardDonations::GetPointsUnderWay() const {
    NOT_BUILT_YET("");
    return 0;
}

}  // namespace Kelvane::Orvo
