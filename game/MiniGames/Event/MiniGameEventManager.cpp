/*
 * Runs the weekly contest on the player's side. Load reads the tables and the saved record and
 * starts Follow, a loop that asks the backend for the week's version and next reset, settles the
 * week before in CloseWeek, and then waits through the opening, the end and the reset. The state
 * of the week rests on currentVersion and nextReset, which are set together; AddScore and
 * CloseWeek share lastPlayedVersion, which tells in which week the player last took part. Times
 * are compared on the server's clock, and GetEnd converts the end to game time for display.
 */
#include "game/MiniGames/Event/MiniGameEventManager.h"

#include <array>

#include "engine/core/Numbers.h"
#include "engine/records/Enum.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/MiniGames/Event/MiniGameEventLeaderboardSaveData.h"
#include "game/Park/Park.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"
#include "game/Player/RewardTypes.h"
#include "game/Shop/Shop.h"
#include "game/Tutorial/TutorialConditions.h"

namespace Kelvane::Orvo {

// The lesson on the event: there is time left to do what it teaches, and the player has not done so before.
static bool CanTeach(const std::string& minutes) {
    const MiniGameEventManager* const event = MiniGameEventManager::Instance();
    if (!event || !event->HasAnActiveEvent() || event->HasEarnedVozivud()) return false;
    const engine::TimeSpan left = event->GetEnd() - TimeManager::Instance().GetDateTime();
    // Text that is not a number counts as 0 minutes, so the lesson then needs no more than an
    // event that is still open.
    return left >= engine::TimeSpan::FromMinutes(engine::ParseNumber<int32_t>(minutes).value_or(0));
}
static const bool canTeach = TutorialConditions::Add("HasMiniGameEventsPrerequisitesSatisfied", &CanTeach);

using engine::DateTime;
using engine::TimeSpan;

static const bool made = ParkStartUp::Add(ParkStage::Systems, 83, Parks::Main, [](ParkManager&) {
    // With the feature off no manager is made, which is why callers elsewhere test Instance() for
    // null.
    if (FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::MiniGameEvent)) MiniGameEventManager::Create()->Load();
});

void MiniGameEventManager::Load() {
    IGameDataProvider& tables = SystemManager::Instance()->StaticGameDataProvider();
    settings = tables.GetInstance<LeaderboardSettings>();
    gracePeriods = tables.GetInstance<MiniGameEventGracePeriods>();
    rewards = tables.GetInstance<MiniGameEventRewards>();
    unlockLevel = tables.GetInstance<MiniGameEventLevelUnlock>()->unlockLevel;
    // Without a record the defaults stay: lastPlayedVersion is -1 and nothing was played or
    // earned.
    if (const auto record = MiniGameEventLeaderboardSaveData::LoadSaveData()) {
        lastPlayedVersion = record->LastPlayedEventVersion;
        lastPlayedGame = record->LastSelectedMiniGame;
        hasPlayedCurrentEvent = record->HasPlayedInLatestEvent;
        hasEarnedVozivud = record->HasEarnedVozivud;
    }
    // Follow comes last, since it reads the settings and compares the saved lastPlayedVersion with
    // the backend's week.
    StartTask(Follow());
}
void MiniGameEventManager::Save() { MiniGameEventLeaderboardSaveData::CreateSaveDataObject(*this)->Save(); }

// ---- The week

static DateTime ServerNow() { return TimeManager::Instance().GetServerTime(); }

static TimeSpan GetPeriod(ResetFrequencyEnum frequency) {
    switch (frequency) {
        case ResetFrequencyEnum::Hourly:
            return TimeSpan::FromHours(1);
        case ResetFrequencyEnum::Daily:
            return TimeSpan::FromDays(1);
        case ResetFrequencyEnum::Weekly:
            return TimeSpan::FromDays(7);
        case ResetFrequencyEnum::Monthly:
            // Months differ in length, so the current server month decides: 30 days in April, 31
            // in May.
            return TimeSpan::FromDays(engine::DaysInMonth(ServerNow().Year(), ServerNow().Month()));
        default:
            return TimeSpan::ZERO;
    }
}

DateTime MiniGameEventManager::GetStartOnServer() const {
    // For a weekly reset on Monday at 00:00, with 60 minutes after and 30 before, the event opens
    // at 01:00 on the Monday before and ends on Sunday at 23:30.
    return nextReset - GetPeriod(settings->LiveResetFrequency) + TimeSpan::FromMinutes(gracePeriods->LivePeriodAfterInMinutes);
}
DateTime MiniGameEventManager::GetEndOnServer() const { return nextReset - TimeSpan::FromMinutes(gracePeriods->LivePeriodBeforeInMinutes); }
DateTime MiniGameEventManager::GetEnd() const {
    const TimeManager& time = TimeManager::Instance();
    // The time left on the server is added to the game's clock, as the two may differ. At 12:00 on
    // the server and 14:00 in the game, an end at 15:00 on the server becomes 17:00.
    return currentVersion ? time.GetDateTime() + (GetEndOnServer() - time.GetServerTime()) : DateTime::MIN_VALUE;
}

bool MiniGameEventManager::IsUnlocked() const { return Account::GetPlayerLevel() >= unlockLevel; }
bool MiniGameEventManager::HasAnActiveEvent() const {
    // currentVersion is tested first, because nextReset means nothing before the first answer. The
    // start belongs to the event, the end no longer does.
    return currentVersion && IsUnlocked() && GetStartOnServer() <= ServerNow() && ServerNow() < GetEndOnServer();
}
bool MiniGameEventManager::IsMiniGameSelected(MiniGameTypeEnum game) const {
    const MiniGameTypeEnum featured = GetFeaturedGame(Week::Current);
    return HasAnActiveEvent() && (featured == MiniGameTypeEnum::All || featured == game);
}

// Weeks begin on Mondays at midnight, as the first day of all calendars was one.
MiniGameTypeEnum MiniGameEventManager::GetFeaturedGame(DateTime serverTime) {
    const auto days = static_cast<int64_t>((serverTime - DateTime()).TotalDays());
    // Whole weeks are counted first, then wrapped: days 7 to 13 give week 1, day 14 gives week 2,
    // and after Count weeks the order starts again. A change of Count therefore shifts the games
    // of other weeks, too.
    return static_cast<MiniGameTypeEnum>(days / 7 % static_cast<int64_t>(MiniGameTypeEnum::Count));
}

MiniGameTypeEnum MiniGameEventManager::GetFeaturedGame(Week week) const {
    return GetFeaturedGame(ServerNow() - TimeSpan::FromDays(week == Week::Previous ? 7 : 0));
}

// Asks with a reply, and waits for it. None: it has failed.
using Answered = std::shared_ptr<std::optional<std::optional<Leaderboard>>>;

static Leaderboards::Answer Into(const engine::Object& owner, const Answered& answer) {
    // The outer optional is empty while the answer is awaited; the inner one is empty after a
    // failure. The callbacks share ownership of the answer, so it outlives a coroutine that has
    // ended before the reply.
    return {{&owner, [answer](const Leaderboard& leaderboard) { answer->emplace(leaderboard); }},
            {&owner, [answer] { answer->emplace(std::nullopt); }}};
}

// From week to week. A question without an answer is asked again; until then no event is open.
engine::Task<> MiniGameEventManager::Follow() {
    for (;;) {
        const auto answer = std::make_shared<std::optional<std::optional<Leaderboard>>>();
        Leaderboards::GetTop({.statistic = settings->Name, .count = 1}, Into(*this, answer));
        co_await engine::Until([&answer] { return answer->has_value(); });
        // A reset that is already past belongs to the old week. Taking it would let all the waits
        // below end at once.
        if (!**answer || !(**answer)->nextReset || *(**answer)->nextReset <= ServerNow()) {
            co_await engine::RealSeconds(10);
            continue;
        }
        const int32_t version = (**answer)->version;
        auto closing = CloseWeek(version);
        // The old week is closed before currentVersion changes. Otherwise AddScore could set
        // lastPlayedVersion to the new week while CloseWeek still needs the old one.
        co_await closing;
        currentVersion = version;
        nextReset = *(**answer)->nextReset;
        // A moment that is already past does not wait, so a start in the middle of a week reports
        // the opening at once.
        const std::array moments{GetStartOnServer(), GetEndOnServer(), nextReset};
        for (const DateTime moment : moments) {
            co_await engine::Until([moment] { return ServerNow() >= moment; });
            onChanged();
        }
        // Cleared before the event is sent, so that GetLastPosition waits for the week that has
        // just ended and does not return the place from the one before it.
        isLastWeekKnown = false;
        lastPosition.reset();
        co_await engine::RealSeconds(static_cast<float>(settings->DelayBeforeRefreshingInventoryInSeconds));
        EventSystem::Dispatch<MiniGameEventEvent::EventCompleted>();  // InventoryDelivery looks for a prize
    }
}

// What the player has reached in the week before this one. The backend has prizes for the first 1000 places, the game for some behind them.
engine::Task<> MiniGameEventManager::CloseWeek(int32_t version) {
    if (lastPlayedVersion != version) hasPlayedCurrentEvent = false;
    // Just the week directly before counts. With version 12, a player who was last there in 11 is
    // looked up; one from 10 is not, and lastPosition stays empty.
    if (lastPlayedVersion == version - 1) {
        const auto answer = std::make_shared<std::optional<std::optional<Leaderboard>>>();
        // isFirst is tested first, as the answer is still empty then and must not be read. After
        // that the question is repeated every 10 seconds until it succeeds.
        for (bool isFirst = true; isFirst || !**answer; isFirst = false) {  // a pack may depend on it
            if (!isFirst) co_await engine::RealSeconds(10);
            answer->reset();
            Leaderboards::GetAroundPlayer({.statistic = settings->Name, .count = 1, .version = lastPlayedVersion}, Into(*this, answer));
            co_await engine::Until([&answer] { return answer->has_value(); });
        }
        const LeaderboardEntry* const own = (**answer)->Find(SocialPlatformsManager::GetPlayerPlayfabId());
        if (own && own->score > 0) lastPosition = own->rank;
        const FeatureStateManager& features = FeatureStateManager::Instance();
        // Place 1000 is left to the backend, place 1001 gets the pack from here, up to and
        // including LastPositionToEarnReward.
        if (lastPosition && *lastPosition > 1000 && *lastPosition <= rewards->LastPositionToEarnReward &&
            features.IsFeatureActive(FeatureEnum::MiniGameEvent_Rewards) &&
            features.IsFeatureActive(FeatureEnum::MiniGameEvent_RewardsUnhandledByBackend)) {
            co_await engine::Until(&Park::IsCurrentlyInPark);
            // Once this is saved, the test against version - 1 fails at the next start, so the
            // pack can't be given a second time.
            lastPlayedVersion = version;  // so it comes once, also when the game is closed now
            Save();
            if (const auto pack = Shop::GetShopPackOfId(rewards->MiniGameEventBracket11Pack)) Shop::GivePack(*pack, RewardOrigin::Reward);
        }
    }
    isLastWeekKnown = true;
}

void MiniGameEventManager::AddScore(int32_t teddyBears) {
    hasPlayedCurrentEvent = true;
    hasEarnedVozivud |= teddyBears > 0;
    // Before the backend has named the week, the old version is kept.
    lastPlayedVersion = currentVersion.value_or(lastPlayedVersion);
    lastPlayedGame = GetFeaturedGame(ServerNow());
    Save();
    // Taking part without a teddy bear is saved, but not sent to the ranking.
    if (teddyBears > 0) Leaderboards::AddScore(settings->Name, teddyBears);
}

// ---- The ranking

// A question that can't be asked is dropped, which answers it too.
void MiniGameEventManager::Ask(Week week, void (*question)(const Leaderboards::Question&, Leaderboards::Answer), int32_t count,
                               Leaderboards::Answer answer) const {
    // The comparison counts as 0 or 1: in week 12, Previous asks for 11. In week 0 it gives -1,
    // the same as an unknown week, and the question is dropped.
    const int32_t version = !currentVersion ? -1 : *currentVersion - (week == Week::Previous);
    if (version >= 0) question({.statistic = settings->Name, .count = count, .version = version}, std::move(answer));
}
void MiniGameEventManager::AskTop(Week week, Leaderboards::Answer answer) const {
    Ask(week, &Leaderboards::GetTop, settings->EntriesToFetch, std::move(answer));
}
void MiniGameEventManager::AskAroundPlayer(Week week, Leaderboards::Answer answer) const {
    constexpr int32_t NEIGHBOURS = 5;  // above and below the player
    // Five above, five below and the player make 11 entries.
    Ask(week, &Leaderboards::GetAroundPlayer, 2 * NEIGHBOURS + 1, std::move(answer));
}

engine::Task<std::optional<int32_t>> MiniGameEventManager::GetLastPosition() {
    constexpr float PATIENCE = 5, PAUSE = 0.25f;
    // At most 20 pauses of a quarter of a second, 5 seconds in all; then lastPosition is returned
    // as it is, perhaps empty.
    for (float waited = 0; !isLastWeekKnown && waited < PATIENCE; waited += PAUSE) co_await engine::RealSeconds(PAUSE);
    co_return lastPosition;
}

}  // namespace Kelvane::Orvo
