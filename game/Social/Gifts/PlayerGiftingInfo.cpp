/*
 * Keeps three lists of times by player id: gifts sent, gifts under way and gifts received. Load
 * fills them from the save; BeginGift enters a gift as under way, and AddPlayerGifted moves it to
 * the sent ones. The waiting times, the limit and the reminder are all worked out from the sent
 * gifts and the timer in the rules. HandleEvent sends unanswered gifts again through Gifts::Send.
 * Changes ask for a late save, which Dispose finishes.
 */
#include "game/Social/Gifts/PlayerGiftingInfo.h"

#include <algorithm>

#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Now.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Notifications/NotificationTypes.h"
#include "game/Notifications/Reminders.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Gifts/Gifts.h"
#include "game/Social/Gifts/PlayerGiftingInfoSaveData.h"

namespace Kelvane::Orvo {

static const bool made = ParkStartUp::Add(
    ParkStage::Systems, 96, Parks::All, [](ParkManager&) { PlayerGiftingInfo::Create()->Load(); },
    [] { PlayerGiftingInfo::Instance()->Dispose(); });

constexpr double HOURS_OF_SAME_GIFT = 11;  // so long the backend takes one that is sent again for the same

static engine::TimeSpan TimerOf(const GiftingData& rules) { return engine::TimeSpan(rules.giftTimer * engine::TimeSpan::PER_HOUR); }

void PlayerGiftingInfo::Load() {
    EventSystem::Register<GameStateEvent, GameplayEvent>(this);
    // Without a row in the table the defaults of GiftingData stay in force.
    if (const auto row = SystemManager::Instance()->StaticGameDataProvider().GetInstance<GiftingData>()) rules = *row;
    record = PlayerGiftingInfoSaveData::LoadSaveData();
    if (!record) return;
    // Ids and times belong together by their index, so there must be a time for each id. An entry
    // whose time can't be read is left out.
    const auto read = [](const std::vector<std::string>& ids, const std::vector<std::string>& times, auto& target) {
        for (size_t i = 0; i < ids.size(); ++i)
            if (const auto time = engine::ParseDate(times[i])) target[ids[i]] = *time;
    };
    read(record->playerID, record->dateTimes, sent);
    read(record->playerIDUnderWay, record->dateTimesUnderWay, underWay);
    read(record->playerIDGifting, record->dateTimesGifting, received);
}

void PlayerGiftingInfo::Dispose() { save.Finish(); }

void PlayerGiftingInfo::WriteRecord() { PlayerGiftingInfoSaveData::CreateSaveDataObject(*this)->Save(); }

int32_t PlayerGiftingInfo::GetNumberOfGiftedPlayers() const {
    // A gift exactly as old as the timer no longer counts, just as AddPlayerGifted removes it.
    const engine::DateTime since = Now() - TimerOf(rules);
    return static_cast<int32_t>(std::ranges::count_if(sent, [&](const auto& gift) { return gift.second > since; }));
}

bool PlayerGiftingInfo::HasReachedGiftingLimit() const { return GetNumberOfGiftedPlayers() >= MaximumGiftedPlayers; }

engine::DateTime PlayerGiftingInfo::GetNextGiftTime(const std::string& playerId) const {
    const auto last = sent.find(playerId);
    // For a friend who has had none, the default time lies far in the past and means now.
    engine::DateTime next = last == sent.end() ? engine::DateTime() : last->second + TimerOf(rules);
    std::vector<engine::DateTime> times;  // the newest first: the limit ends when so many are no longer within the timer
    for (const auto& [id, time] : sent) times.push_back(time);
    std::ranges::sort(times, std::greater());
    // With 25 gifts, the oldest from 08:00 and a timer of 24 hours, a new friend can get one at
    // 08:00 the next day: then only 24 count. The later of the two rules wins.
    if (times.size() >= MaximumGiftedPlayers) next = std::max(next, times[MaximumGiftedPlayers - 1] + TimerOf(rules));
    return next;
}

std::optional<engine::DateTime> PlayerGiftingInfo::GetNextGiftTime() const {
    std::optional<engine::DateTime> next;
    for (const auto& [id, time] : sent) {
        const engine::DateTime again = GetNextGiftTime(id);
        // Each time already includes the limit, so the earliest one is a moment at which a gift
        // can really be sent.
        if (again > Now() && (!next || again < *next)) next = again;
    }
    return next;
}
static const bool reminder = Reminders::AddOfMainPark("pushnotes__gift_available", NotificationChannel::Social,
                                                      [] { return PlayerGiftingInfo::Instance()->GetNextGiftTime(); });

bool PlayerGiftingInfo::CanGiftPlayer(const std::string& playerId) const { return !playerId.empty() && GetNextGiftTime(playerId) <= Now(); }

int32_t PlayerGiftingInfo::CountGiftableFriends() {
    if (!HasInstance() || !Friends::HasInstance()) return 0;
    const auto canGet = [](const std::string& id) { return Instance()->CanGiftPlayer(id); };
    return static_cast<int32_t>(std::ranges::count_if(Friends::Instance()->GetIds(), canGet));
}

std::optional<engine::DateTime> PlayerGiftingInfo::GetLastGiftFrom(const std::string& playerId) const {
    const auto last = received.find(playerId);
    return last == received.end() ? std::nullopt : std::optional(last->second);
}

void PlayerGiftingInfo::AddPlayerGifted(const std::string& playerId) {
    std::erase_if(sent, [since = Now() - TimerOf(rules)](const auto& gift) { return gift.second <= since; });
    sent[playerId] = Now();
    // Without this, HandleEvent would go on sending a gift that has arrived.
    underWay.erase(playerId);
    save.Request();
}

void PlayerGiftingInfo::BeginGift(const std::string& playerId) {
    // The eleven hours thus run from the first attempt; a new time at each attempt would keep the
    // gift under way without end.
    underWay.try_emplace(playerId, Now());  // one that is sent again is as old as at first
    save.Request();
    // The request alone may be written later; this brings the note to the disk before the backend
    // is called.
    SaveManager::Instance()->WriteQueue();
}

void PlayerGiftingInfo::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent != GameStateEvent::ParkEntered && gameEvent != GameplayEvent::TenMinutesPassed) return;
    // A gift dropped here was neither paid for nor counted as sent, so the friend can be given one
    // again.
    if (std::erase_if(underWay, [](const auto& gift) { return (Now() - gift.second).TotalHours() > HOURS_OF_SAME_GIFT; }) > 0)
        save.Request();
    // Works on a copy, because Gifts::Send calls BeginGift and later AddPlayerGifted, which change
    // the map during the loop.
    const auto unanswered = underWay;
    // The money is checked first, since Send would lead a player who is short of it to the shop,
    // here without their having asked for anything.
    for (const auto& [id, time] : unanswered)
        if (Wallet::Instance()->HasEnough(rules.giftCostType, static_cast<uint64_t>(std::max(0, rules.giftCostValue)))) Gifts::Send(id, {});
}

void PlayerGiftingInfo::AddGiftingPlayer(const std::string& playerId) {
    // Only the newest gift of each sender is remembered.
    received[playerId] = Now();
    save.Request();
}

}  // namespace Kelvane::Orvo
