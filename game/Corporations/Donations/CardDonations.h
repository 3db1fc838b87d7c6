#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Corporations/CorpRecords.h"
#include "game/Corporations/CorpRefusal.h"
#include "game/Corporations/Donations/CardGift.h"

namespace Kelvane::Orvo {

struct BaseCardData;
struct CorpCardRequest;
struct CorporationSaveData;

// The cards that members of a corporation ask each other for. What the player gives is out of his cards, and counts against all limits,
// with the tap; it is sent when the list closes. The reward comes once the backend has taken it, and what it did not take comes back. It
// belongs to the player and not to a screen: whatever closes and whatever answer is lost,
// each gift is asked about until it is known what became of it.
class CardDonations final : public engine::Object, public IEventObserver, public ManagerOnDemand<CardDonations, Lifetime::Login> {
public:
    CardDonations();

    // ---- Asking
    void GetRequests(CorpReply<const std::vector<TradeRequestItemData>&> reply);  // those that have run out are taken away
    bool CanRequestForFree() const { return GetTimeUntilFreeRequest() <= engine::TimeSpan(); }
    engine::TimeSpan GetTimeUntilFreeRequest() const;
    void PayForRequest(CorpReply<> reply);                            // with tickets: the former request goes, and the next one is free
    void Request(const CorpCardRequest& request, CorpReply<> reply);  // raises ObjectiveEnum::RequestACard once it stands

    // ---- Giving, copy by copy
    MaybeRefused WhyNotGive(const TradeRequestItemData& request) const;
    void Give(const TradeRequestItemData& request);
    int32_t GetGiven(const std::string& requesterId) const;          // copies that the backend has not confirmed yet
    int32_t GetPointsGivenTo(const std::string& requesterId) const;  // today, of so many as one member may have from the player
    int32_t GetPointsGiven() const { return numCardsDonated; }       // today, to all
    engine::DateTime GetResetTime() const;                           // of the limits; the smallest date while nothing was given
    void Send();
    bool IsSending() const;            // who leaves the corporation waits for that
    engine::CallbackList<> onChanged;  // something was given, taken or refused

    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // time to ask again, and to pay out

private:
    friend CorporationSaveData;
    struct GivenToday {
        int32_t points = 0;
        engine::DateTime first;
    };
    engine::Task<> FetchRequests(CorpReply<const std::vector<TradeRequestItemData>&> reply);
    void NoteRequest(const std::string& cardId, int32_t amount, engine::DateTime time);
    void StartNewDayIfOver();
    void AddPoints(const BaseCardData& card, const std::string& requesterId, int32_t copies);
    void SendClosed();
    void OnAnswered(const std::string& donationId, int32_t taken);
    void BookAnswered();

    std::vector<CardGift> gifts;         // the oldest first
    engine::DateTime lastRequestTime;    // server time; the smallest date: never
    engine::DateTime firstDonationTime;  // of the day
    int32_t numCardsDonated = 0;         // today's points
    std::map<std::string, GivenToday> donatedByPlayer;
};

}  // namespace Kelvane::Orvo
