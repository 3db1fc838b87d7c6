/*
 * Sends card requests and gifts to backend functions and turns their JSON into a reply's Succeed
 * or Fail. Each public method packs its arguments and a reader, and Call carries them: it parses
 * the answer for the reader, repeats a call that failed unheard, and maps failures to a
 * CorpRefusal. Nothing is kept between calls, so what a reader needs later is captured by value.
 * Fetching the requests also starts the removal of expired ones.
 */
#include "game/Corporations/Donations/TradeSystem.h"

#include <algorithm>

#include "engine/records/Json.h"
#include "game/Analytics/AnalyticsTypes.h"
#include "game/Backend/CloudFunction.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Time/TimeUtils.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Donations/CardGift.h"

namespace Kelvane::Orvo {
namespace {

// What "DonateItem" answers in place of a donation.
constexpr int64_t CANNOT_DONATE_TO_SELF = 1, REQUEST_EXPIRED = 2;

// `read` takes the function's answer apart, and answers why it was refused. One that was not heard is asked for once more: all functions
// here may be called twice.
template <class Success, class Read>
void Call(OnlineCall kind, const char* function, const engine::JsonMap& arguments, const CorpReply<Success>& reply, Read read,
          bool isFirst = true) {
    SocialPlatformsManager* const player = SocialPlatformsManager::Instance();  // lives for the run: what was asked is answered
    const auto answered = [=](const std::string& json) {
        // An answer that cannot be parsed reaches the reader as an empty Json. IS_DONE succeeds
        // all the same, as it does not look at it.
        const auto answer = engine::ParseJson(json);
        read(reply, answer ? *answer : engine::Json());
    };
    // Captured by value, as this may run after Call has returned. function is a bare pointer, so
    // it must point to a string that outlives the request, as the callers' literals do.
    const auto failed = [=](const std::string& reason) {
        // A reason with this start counts as heard and refused: no repeat, NotAllowed. Another one
        // leads to a single repeat with isFirst false and, if that goes unheard too, to NoAnswer.
        const bool wasHeard = reason.starts_with("JavascriptException");
        if (!wasHeard && isFirst) return Call(kind, function, arguments, reply, read, false);
        reply.Fail(wasHeard ? CorpRefusal::NotAllowed : CorpRefusal::NoAnswer);
    };
    CloudFunction::CallAndReport(kind, function, arguments, {{player, answered}, {player, failed}});
}

constexpr auto IS_DONE = [](const CorpReply<>& reply, const engine::Json&) { reply.Succeed(); };

// A request whose age is not known counts as not expired. With a reset time of 8 hours, one aged
// 7.9 hours stays and one aged exactly 8 is expired.
bool IsExpired(const TradeRequestItemData& request) {
    const auto age = TimeUtils::GetServerTimeLapse(request.timeCreated);
    return age && age->TotalHours() >= CorporationManager::Instance()->Rules().donations.cardRequestResetTime;
}

}  // namespace

void TradeSystem::CreateTradeRequest(const std::string& groupId, const std::string& cardId, int32_t amount, CorpReply<> reply) {
    Call(OnlineCall::CreateTradeRequest, "CreateTradeRequest",
         {{"sharedGroupId", groupId},
          {"playerID", SocialPlatformsManager::GetPlayerPlayfabId()},
          {"playerName", SocialPlatformsManager::Instance()->GetPlayerName()},
          {"itemID", cardId},
          {"amount", amount}},
         reply, IS_DONE);
}

void TradeSystem::GetTradeRequests(const std::string& groupId, CorpReply<const std::vector<TradeRequestItemData>&> reply) {
    const auto read = [groupId](const CorpReply<const std::vector<TradeRequestItemData>&>& to, const engine::Json& answer) {
        engine::ReadReport faults;
        auto requests = engine::ReadRecords<TradeRequestItemData>(engine::WriteJson(answer), &faults);
        if (!requests) return to.Fail(CorpRefusal::NoAnswer);
        // Requests without a card or with an amount below 1 go first, so they are neither handed
        // on nor put on the removal list.
        std::erase_if(*requests, [](const auto& request) { return request.tradeItemID.empty() || request.amountRequested < 1; });
        // The ids are gathered before the expired requests are erased from the list below. The
        // removal gets an empty reply, so this answer does not depend on its outcome.
        std::vector<std::string> expired;
        for (const auto& request : *requests)
            if (IsExpired(request)) expired.push_back(request.requesterID);
        if (!expired.empty()) RemoveTradeRequests(groupId, expired);
        std::erase_if(*requests, &IsExpired);
        // The list is a local passed by reference: a receiver that wants to keep it has to copy
        // it.
        to.Succeed(*requests);
    };
    Call(OnlineCall::GetTradeRequest, "GetTradeRequests", {{"sharedGroupId", groupId}}, reply, read);
}

void TradeSystem::DonateItem(const CardGift& gift, CorpReply<int32_t> reply) {
    // Just the amount is captured, since gift is a reference that may be gone when the answer
    // arrives.
    const auto read = [most = gift.amount](const CorpReply<int32_t>& to, const engine::Json& answer) {
        // A bare number is a refusal, and one other than the two known codes ends as NoAnswer. A
        // donation is answered with a field amountDonated.
        if (answer.is_int64())
            return to.Fail(answer.get_int64() == CANNOT_DONATE_TO_SELF ? CorpRefusal::OwnRequest
                           : answer.get_int64() == REQUEST_EXPIRED     ? CorpRefusal::RequestExpired
                                                                       : CorpRefusal::NoAnswer);
        const engine::Json* const taken = engine::Find(answer, "amountDonated");
        if (!taken || !taken->is_int64()) return to.Fail(CorpRefusal::NoAnswer);
        // Holds the amount between 0 and what was offered: for a gift of 5, an answer of 8 becomes
        // 5 and -1 becomes 0. std::clamp needs gift.amount to be 0 or more.
        to.Succeed(static_cast<int32_t>(std::clamp<int64_t>(taken->get_int64(), 0, most)));
    };
    // When Call repeats the request it sends these same arguments, donationID included, so the
    // backend can know the gift again.
    Call(OnlineCall::DonateItem, "DonateItem",
         {{"sharedGroupId", gift.groupID},
          {"senderID", SocialPlatformsManager::GetPlayerPlayfabId()},
          {"tradeRequestID", gift.requesterID},
          {"tradeItemID", gift.tradeItemID},
          {"keys", engine::JsonList{engine::Json(gift.requesterID)}},
          {"amount", gift.amount},
          {"donationID", gift.donationID}},
         reply, read);
}

void TradeSystem::RemoveTradeRequests(const std::string& groupId, const std::vector<std::string>& requesterIds, CorpReply<> reply) {
    Call(OnlineCall::RemoveTradeRequest, "RemoveTradeRequest",
         {{"sharedGroupId", groupId}, {"keys", engine::JsonList(requesterIds.begin(), requesterIds.end())}}, reply, IS_DONE);
}

}  // namespace Kelvane::Orvo
