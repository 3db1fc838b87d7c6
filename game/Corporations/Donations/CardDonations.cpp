/*
 * Handles the asking for cards and the giving of them, with the day's limits. Give takes a copy
 * from the player at once and collects it in an open CardGift; Send closes the gifts and hands
 * them to TradeSystem; OnAnswered notes how many copies were taken; BookAnswered then returns the
 * rest and pays the reward. A gift stays in `gifts` until it is booked, so one without an answer
 * is sent again at ParkEntered or TenMinutesPassed. The gifts and counters are saved through
 * CorporationManager's record.
 */
#include "game/Corporations/Donations/CardDonations.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/UniqueId.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Core/Time/Now.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/CorporationTypes.h"
#include "game/Corporations/Donations/TradeSystem.h"
#include "game/Missions/MissionTypes.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/SaveManager.h"
#include "game/ViewManager/GameWarningMessageView.h"

// isOpen and isUnderWay are left out, so a restart forgets that a gift was still being collected
// or was on its way; `taken` tells whether an answer has come.
REFLECT(Kelvane::Orvo::CardGift, donationID, groupID, requesterID, tradeItemID, amount, taken)

namespace Kelvane::Orvo {

using engine::DateTime, engine::TimeSpan;

static CorporationManager& Corporations() { return *CorporationManager::Instance(); }
static std::string Player() { return SocialPlatformsManager::GetPlayerPlayfabId(); }
static DateTime ServerNow() { return TimeManager::Instance().GetServerTime(); }

// The cards are those of the main park, and so are the missions that count them.
static bool HasCards() { return SystemManager::IsPlayingMainPark() && CardInventory::HasInstance(); }
static std::shared_ptr<BaseCardData> FindCard(const std::string& id) {
    return HasCards() ? CardDatabase::GetCardByIdentificationName(id) : nullptr;
}

CardDonations::CardDonations() { EventSystem::Register<GameStateEvent, GameplayEvent>(this); }

void CardDonations::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent != GameStateEvent::ParkEntered && gameEvent != GameplayEvent::TenMinutesPassed) return;
    // Tries again what had no answer, then books answers that came while the main park was not
    // open.
    SendClosed();
    BookAnswered();
}

// ---- Asking

void CardDonations::GetRequests(CorpReply<const std::vector<TradeRequestItemData>&> reply) {
    StartNewDayIfOver();
    engine::StartTask(FetchRequests(std::move(reply)));
}

// What is on its way counts in the list first, or it would be shown twice.
engine::Task<> CardDonations::FetchRequests(CorpReply<const std::vector<TradeRequestItemData>&> reply) {
    co_await engine::Until([this] { return !IsSending(); });
    // Read after the wait, as the player may have changed corporation during it, and copied for
    // the time the question takes.
    const std::string groupId = Corporations().playerGroupID;
    if (groupId.empty()) co_return reply.Fail(CorpRefusal::NotInCorporation);
    Coroutine<std::vector<TradeRequestItemData>, CorpRefusal> question([&](auto done, auto failed) {
        TradeSystem::GetTradeRequests(groupId, {done, failed});
    });
    co_await question;
    if (!question.HasSucceeded()) co_return reply.Fail(question.HasThrown() ? CorpRefusal::NoAnswer : question.FailureResult());
    const auto& requests = question.SuccessResult();
    // One that stands although its answer was lost, or the game closed before it
    const auto own = std::ranges::find(requests, Player(), &TradeRequestItemData::requesterID);
    if (own != requests.end()) {
        const auto created = DateTime::FromUnixMilliseconds(engine::ParseNumber<int64_t>(own->timeCreated).value_or(0));
        // The minute allows for a difference between ServerNow in Request and the backend's own
        // stamp. Noted at 12:00:00 and stamped 12:00:20, the request is the known one; stamped
        // 12:05:00, it is new and is noted now, so that the pause counts from it.
        if (created > lastRequestTime + TimeSpan::FromMinutes(1)) NoteRequest(own->tradeItemID, own->amountRequested, created);
    }
    reply.Succeed(requests);
}

TimeSpan CardDonations::GetTimeUntilFreeRequest() const {
    if (lastRequestTime == DateTime()) return {};
    const auto pause = TimeSpan::FromHours(Corporations().Rules().donations.cardRequestCooldown);
    // With a pause of 8 hours, a request at 10:00 leaves 5 hours at 13:00 and none from 18:00 on.
    // A last request that lies in the future gives 8 hours at most.
    return std::clamp(lastRequestTime + pause - ServerNow(), TimeSpan(), pause);  // a clock that was wrong once locks nobody out
}

void CardDonations::PayForRequest(CorpReply<> reply) {
    // A negative price must become 0 before the cast, or it would turn into a huge unsigned
    // number.
    const auto price = static_cast<uint64_t>(std::max(0, Corporations().Rules().donations.cardRequestPurchaseAmount));
    // The tickets are set aside first and paid once the old request is gone; a refusal does not
    // reach Pay. Both callbacks hold the deposit, so it lives until the answer.
    const std::shared_ptr<Deposit> deposit = Wallet::Instance()->SetAside({{CurrencyTypeEnum::Ticket, price}});
    if (!deposit) return reply.Fail(CorpRefusal::NotEnoughCurrency);
    const auto removed = [this, deposit, reply] {
        lastRequestTime = {};
        Corporations().Save();
        deposit->Pay();
        AnalyticsEvent::SendCorporationEvent("corpCardRequestReset");
        reply.Succeed();
    };
    TradeSystem::RemoveTradeRequests(Corporations().playerGroupID, {Player()},
                                     {{this, removed}, {this, [deposit, reply](CorpRefusal why) { reply.Fail(why); }}});
}

// Counts when the backend has accepted it, not before. If the answer is lost, FetchRequests finds
// the request in the list and notes it then.
void CardDonations::Request(const CorpCardRequest& request, CorpReply<> reply) {
    const auto stands = [this, request, reply] {
        NoteRequest(request.cardId, request.amount, ServerNow());
        reply.Succeed();
    };
    TradeSystem::CreateTradeRequest(Corporations().playerGroupID, request.cardId, request.amount,
                                    {{this, stands}, {this, [reply](CorpRefusal why) { reply.Fail(why); }}});
}

void CardDonations::NoteRequest(const std::string& cardId, int32_t amount, DateTime time) {
    lastRequestTime = time;
    Corporations().Save();
    AnalyticsEvent::SendCorporationEvent("corpCardRequested", {{"cardID", cardId}, {"requestedCardsAmount", amount}});
    EventSystem::Dispatch<ObjectiveEnum::RequestACard>(static_cast<uint64_t>(std::max(0, amount)));
}

// ---- Giving

MaybeRefused CardDonations::WhyNotGive(const TradeRequestItemData& request) const {
    const auto card = FindCard(request.tradeItemID);
    const CorpCardDonationLimitData& limits = Corporations().Rules().donationLimits;
    if (request.requesterID == Player()) return CorpRefusal::OwnRequest;
    // Gifts that have no answer yet count too: with 10 requested, 7 donated and 3 given here, the
    // request is full although the list still says 7.
    if (request.amountDonated + GetGiven(request.requesterID) >= request.amountRequested) return CorpRefusal::RequestFulfilled;
    // Despite its name, numCardsDonated holds points, as AddPoints weighs each copy by the card's
    // rarity.
    if (numCardsDonated >= limits.dailyCardLimit) return CorpRefusal::DailyDonationsReached;
    if (!card || !card->IsCardOwned()) return CorpRefusal::CardNotOwned;
    if (card->ownedCard->amount < 1) return CorpRefusal::NotEnoughCards;
    if (GetPointsGivenTo(request.requesterID) >= limits.memberDonationLimit) return CorpRefusal::MemberDonationsReached;
    return {};
}

void CardDonations::Give(const TradeRequestItemData& request) {
    StartNewDayIfOver();
    if (WhyNotGive(request)) return;
    const auto card = FindCard(request.tradeItemID);
    card->ownedCard->TradeCard(1);
    CardInventory::Instance()->SaveCardInventory();
    AddPoints(*card, request.requesterID, 1);

    const auto isSame = [&](const CardGift& gift) {
        return gift.isOpen && gift.requesterID == request.requesterID && gift.tradeItemID == request.tradeItemID;
    };
    // Three calls for the same request become one gift with an amount of 3 and one call to
    // DonateItem. A closed gift is not added to, as its amount may be on its way already.
    auto gift = std::ranges::find_if(gifts, isSame);
    if (gift == gifts.end())
        gift = gifts.insert(gifts.end(), {.donationID = MakeUniqueId(),
                                          .groupID = Corporations().playerGroupID,
                                          .requesterID = request.requesterID,
                                          .tradeItemID = request.tradeItemID,
                                          .isOpen = true});
    ++gift->amount;
    Corporations().Save();
    // WhyNotGive refuses once the limit is reached, so this is met by the copy that reaches it.
    if (numCardsDonated >= Corporations().Rules().donationLimits.dailyCardLimit)
        AnalyticsEvent::SendCorporationEvent("corpDailyCardDonationLimitReached");
    onChanged();
}

void CardDonations::Send() {
    for (CardGift& gift : gifts) gift.isOpen = false;
    SendClosed();
}

void CardDonations::SendClosed() {
    // isUnderWay keeps the ten-minute event from sending a gift twice while its answer is awaited.
    const auto isToBeSent = [](const CardGift& gift) { return !gift.isOpen && !gift.isUnderWay && gift.taken == CardGift::UNKNOWN; };
    if (std::ranges::none_of(gifts, isToBeSent)) return;
    SaveManager::Instance()->WriteQueue();  // they are the player's no more, also if the game is killed now
    for (CardGift& gift : gifts) {
        if (!isToBeSent(gift)) continue;
        gift.isUnderWay = true;
        // The id is captured, not the gift: `gifts` may grow or shrink before the answer, and a
        // reference into it would dangle.
        const auto refused = [this, id = gift.donationID](CorpRefusal why) {
            // A refusal other than NoAnswer counts as nothing taken; the 0 makes BookAnswered give
            // all copies back.
            if (why != CorpRefusal::NoAnswer) CorpRefusals::Show(why);
            OnAnswered(id,
                       why == CorpRefusal::NoAnswer ? CardGift::UNKNOWN : 0);  // without an answer it may have arrived: asked again later
        };
        TradeSystem::DonateItem(gift, {{this, [this, id = gift.donationID](int32_t taken) { OnAnswered(id, taken); }}, {this, refused}});
    }
}

// With UNKNOWN the gift is merely released for the next SendClosed; with a number BookAnswered
// picks it up at once or, without the main park, later.
void CardDonations::OnAnswered(const std::string& donationId, int32_t taken) {
    const auto gift = std::ranges::find(gifts, donationId, &CardGift::donationID);
    if (gift == gifts.end()) return;
    gift->isUnderWay = false;
    gift->taken = taken;
    Corporations().Save();
    BookAnswered();
}

// Who has left the main park has it all when it is open again. What changes here is written in one step.
void CardDonations::BookAnswered() {
    if (!HasCards()) return;
    const auto isAnswered = [](const CardGift& gift) { return gift.taken != CardGift::UNKNOWN; };
    std::vector<CardGift> answered;
    std::ranges::copy_if(gifts, std::back_inserter(answered), isAnswered);
    if (answered.empty()) return;
    // Taken out of the list before anything is paid, so that a gift is not booked twice even if
    // one of the calls below leads back here.
    std::erase_if(gifts, isAnswered);
    Corporations().Save();

    Reward reward;
    int32_t copies = 0, points = 0;
    for (const CardGift& gift : answered) {
        const auto card = FindCard(gift.tradeItemID);
        if (!card) continue;  // it is in the game no more
        // Of 5 copies with 3 taken, 2 return to the inventory and give back their points, while
        // coins, xp and the mission count the 3.
        const int32_t back = gift.amount - gift.taken;
        if (back > 0 && card->ownedCard) {
            card->ownedCard->amount += back;
            CardInventory::Instance()->SaveCardInventory();
            AddPoints(*card, gift.requesterID, -back);
        }
        if (gift.taken < 1) continue;
        const CorpCardDonationInfoData& rules = Corporations().Rules().donations;
        const int32_t coins = rules.GetCorpCoinsPerDonation(card->cardRarity) * gift.taken,
                      xp = rules.GetXPPerDonation(card->cardRarity) * gift.taken;
        reward.Add(CurrencyTypeEnum::CorpCoin, coins);
        reward.xp += xp;
        copies += gift.taken;
        // `points` weighs the copies by rarity for the account's total; the mission gets the bare
        // `copies`.
        points += Corporations().Rules().donationLimits.GetCardValueByRarity(card->cardRarity) * gift.taken;
        AnalyticsEvent::SendCorporationEvent("corpCardDonation", {{"cardID", gift.tradeItemID},
                                                                  {"donatedCardsAmount", gift.taken},
                                                                  {"corpCoinCurrencyReceived", coins},
                                                                  {"playerXPReceived", xp}});
    }
    // If all copies came back, there is no reward and no message, but listeners still hear of the
    // change.
    if (copies > 0) {
        reward.Give(RewardOrigin::OwnScreen);
        Account::Instance()->IncrementTotalCorpCardsDonated(points);
        SocialPlatformsManager::Instance()->SavePlayerBasicInfo();  // the others see what was given
        EventSystem::Dispatch<ObjectiveEnum::DonateACard>(static_cast<uint64_t>(copies));
        GameWarningMessageView::ShowGameWarningLocalizedMessage("view__clan__cards_arrived", GameWarningMessageType::Normal);
    }
    onChanged();
}

bool CardDonations::IsSending() const { return std::ranges::any_of(gifts, &CardGift::isUnderWay); }

int32_t CardDonations::GetGiven(const std::string& requesterId) const {
    int32_t copies = 0;
    for (const CardGift& gift : gifts)
        if (gift.requesterID == requesterId && gift.taken == CardGift::UNKNOWN) copies += gift.amount;
    return copies;
}

// ---- The day's limits

void CardDonations::AddPoints(const BaseCardData& card, const std::string& requesterId, int32_t copies) {
    // Negative copies take points back: 2 returned copies of a card worth 5 make -10, and 8 points
    // then stop at 0 instead of falling to -2.
    const int32_t points = Corporations().Rules().donationLimits.GetCardValueByRarity(card.cardRarity) * copies;
    if (firstDonationTime == DateTime()) {
        if (copies < 0) return;  // they come back after the day
        firstDonationTime = Now();
    }
    numCardsDonated = std::max(0, numCardsDonated + points);
    GivenToday& today = donatedByPlayer.try_emplace(requesterId, GivenToday{0, Now()}).first->second;
    today.points = std::max(0, today.points + points);
}

int32_t CardDonations::GetPointsGivenTo(const std::string& requesterId) const {
    const auto today = donatedByPlayer.find(requesterId);
    return today == donatedByPlayer.end() ? 0 : today->second.points;
}

DateTime CardDonations::GetResetTime() const {
    return firstDonationTime == DateTime() ? DateTime() : CorporationManager::GetResetTime(firstDonationTime);
}

// The day begins with the first gift, not at a fixed hour: with a reset at 6:00, a first gift on
// Monday at 20:00 lets the counters be cleared from Tuesday 6:00 on. No timer does this, so Give
// calls it before it checks the limits.
void CardDonations::StartNewDayIfOver() {
    if (firstDonationTime == DateTime() || Now() < GetResetTime()) return;
    firstDonationTime = {};
    numCardsDonated = 0;
    donatedByPlayer.clear();
    Corporations().Save();
}

}  // namespace Kelvane::Orvo
