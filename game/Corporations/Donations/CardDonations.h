#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "engine/core/Task.h"
#include "game/Core/Start/Manager.h"
#include "game/Corporations/CorpRecords.h"
#include "game/Corporations/CorpRefusal.h"

namespace Kelvane::Orvo {

struct BaseCardData;
struct CorpCardRequest;
struct CorporationSaveData;

// The cards that members of a corporation ask each other for. What the player gives counts against all limits with the tap, and is sent when the
// list closes. The cards go, and the reward comes, once the backend has taken them. It belongs to the run, so nothing is lost or sent twice
// with a screen. Another login has another one.
class CardDonations final : public engine::Object, public ManagerOnDemand<CardDonations, Lifetime::Login> {
public:
    // ---- Asking
    void GetRequests(CorpReply<const std::vector<TradeRequestItemData>&> reply);  // those that have run out are taken away
    bool CanRequestForFree() const { return GetTimeUntilFreeRequest() <= engine::TimeSpan(); }
    engine::TimeSpan GetTimeUntilFreeRequest() const;
    bool PayForRequest();  // with tickets; the former request goes. False, with the way to the shop, where they are short
    void Request(const CorpCardRequest& request, CorpReply<> reply);  // raises ObjectiveEnum::RequestACard once it stands

    // ---- Giving, copy by copy
    MaybeRefused WhyNotGive(const TradeRequestItemData& request) const;
    void Give(const TradeRequestItemData& request);
    int32_t GetGiven(const std::string& requesterId) const;          // copies that the backend has not confirmed yet
    int32_t GetCopiesLeft(const BaseCardData& card) const;           // the player's, without all that was given
    int32_t GetPointsGivenTo(const std::string& requesterId) const;  // today, of so many as one member may have from the player
    engine::TimeSpan GetTimeUntilReset() const;                      // of the limits; zero while nothing was given
    void Send();
    bool IsSending() const;            // who leaves the corporation waits for that
    engine::CallbackList<> onChanged;  // something was given, taken or refused

private:
    friend CorporationSaveData;
    struct Given {
        TradeRequestItemData request;
        int32_t pending = 0, underWay = 0;
    };
    struct GivenToday {
        int32_t points = 0;
        engine::DateTime first;
    };
    void StartNewDayIfOver();
    engine::Task<> Book(std::string requesterId, int32_t amountSent, int32_t amountTaken);  // takes the cards, and pays for them
    void OnRefused(const std::string& requesterId, int32_t amountSent, CorpRefusal refusal);
    void EndTransfer(const std::string& requesterId, int32_t amountSent);
    int32_t GetPointsUnderWay() const;

    std::map<std::string, Given> given;  // by requester
    engine::DateTime lastRequestTime;    // server time; the smallest date: never
    engine::DateTime firstDonationTime;  // of the day
    int32_t numCardsDonated = 0;         // today's points
    std::map<std::string, GivenToday> donatedByPlayer;
};

}  // namespace Kelvane::Orvo
