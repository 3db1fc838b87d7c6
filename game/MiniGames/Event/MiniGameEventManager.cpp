#include "game/MiniGames/Event/MiniGameEventManager.h"

#include "engine/core/Numbers.h"
#include "engine/records/Enum.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/Park/Park.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/PurchaseDelivery.h"
#include "game/Shop/Shop.h"
#include "game/Tutorial/TutorialConditions.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

// The lesson on the event: there is time left to do what it teaches, and the player has not done so before.
static bool CanTeach(const std::string& minutes) {
    const MiniGameEventManager* const event = MiniGameEventManager::Instance();
    if (!event || !event->HasAnActiveEvent() || event->HasEarnedVozivud()) return false;
    const engine::TimeSpan left = event->GetEnd() - TimeManager::Instance().GetDateTime();
    return left >= engine::TimeSpan::FromMinutes(engine::ParseNumber<int32_t>(minutes).value_or(0));
}
static const bool canTeach = TutorialConditions::Add("HasMiniGameEventsPrerequisitesSatisfied", &CanTeach);

void MiniGameEventManager::Load() { NOT_BUILT_YET(""); }
void MiniGameEventManager::Dispose() { NOT_BUILT_YET(""); }

using engine::DateTime;

using engine::TimeSpan;

// Weeks begin on Mondays at midnight, as the first day of all calendars was one.
MiniGameTypeEnum MiniGameEventManager::GetFeaturedGame(DateTime serverTime) {
    const auto days = static_cast<int64_t>((serverTime - DateTime()).TotalDays());
    return static_cast<MiniGameTypeEnum>(days / 7 % static_cast<int64_t>(MiniGameTypeEnum::Count));
}

static DateTime ServerNow() { return TimeManager::Instance().GetServerTime(); }

// Asks with a reply, and waits for it. None: it has failed.
using Answered = std::shared_ptr<std::optional<std::optional<Leaderboard>>>;

static Leaderboards::Answer Into(const engine::Object& owner, const Answered& answer) {
    return {{&owner, [answer](const Leaderboard& leaderboard) { answer->emplace(leaderboard); }},
            {&owner, [answer] { answer->emplace(std::nullopt); }}};
}

// From week to week. A question without an answer is asked again; until then no event is open.
engine::Task<> MiniGameEventManager::Follow() {
    for (;;) {
        const auto answer = std::make_shared<std::optional<std::optional<Leaderboard>>>();
        Leaderboards::GetTop({.statistic = settings->Name, .count = 1}, Into(*this, answer));
        co_await engine::Until([&answer] { return answer->has_value(); });
        if (!**answer || !(**answer)->nextReset || *(**answer)->nextReset <= ServerNow()) {
            co_await engine::RealSeconds(10);
            continue;
        }
        const int32_t version = (**answer)->version;
        auto closing = CloseWeek(version);
        co_await closing;
        currentVersion = version;
        nextReset = *(**answer)->nextReset;
        onChanged();

        const DateTime lastMoment = nextReset - TimeSpan::FromMinutes(gracePeriods->LivePeriodBeforeInMinutes);
        co_await engine::Until([lastMoment] { return ServerNow() >= lastMoment; });
        onChanged();
        co_await engine::Until([this] { return ServerNow() >= nextReset; });
        co_await engine::RealSeconds(static_cast<float>(settings->DelayBeforeRefreshingInventoryInSeconds));
        EventSystem::Dispatch<MiniGameEventEvent::EventCompleted>();  // InventoryDelivery looks for a prize
    }
}

// What the player has reached in the week before this one. The backend has prizes for the first 1000 places, the game for some behind them.
engine::Task<> MiniGameEventManager::CloseWeek(int32_t version) {
    if (lastPlayedVersion != version) hasPlayedCurrentEvent = false;
    if (lastPlayedVersion == version - 1) {
        const auto answer = std::make_shared<std::optional<std::optional<Leaderboard>>>();
        for (bool isFirst = true; isFirst || !**answer; isFirst = false) {  // a pack may depend on it
            if (!isFirst) co_await engine::RealSeconds(10);
            answer->reset();
            Leaderboards::GetAroundPlayer({.statistic = settings->Name, .count = 1, .version = lastPlayedVersion}, Into(*this, answer));
            co_await engine::Until([&answer] { return answer->has_value(); });
        }
        const LeaderboardEntry* const own = (**answer)->Find(SocialPlatformsManager::GetPlayerPlayfabId());
        if (own && own->score > 0) lastPosition = own->rank;
        const FeatureStateManager& features = FeatureStateManager::Instance();
        if (lastPosition && *lastPosition > 1000 && *lastPosition <= rewards->LastPositionToEarnReward &&
            features.IsFeatureActive(FeatureEnum::MiniGameEvent_Rewards) &&
            features.IsFeatureActive(FeatureEnum::MiniGameEvent_RewardsUnhandledByBackend)) {
            co_await engine::Until(&Park::IsCurrentlyInPark);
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
    lastPlayedVersion = currentVersion.value_or(lastPlayedVersion);
    lastPlayedGame = GetFeaturedGame(ServerNow());
    Save();
    if (teddyBears > 0) Leaderboards::AddScore(settings->Name, teddyBears);
}

bool MiniGameEventManager::IsUnlocked() const {
    NOT_BUILT_YET("");
    return false;
}
bool MiniGameEventManager::HasAnActiveEvent() const {
    NOT_BUILT_YET("");
    return false;
}
bool MiniGameEventManager::IsMiniGameSelected(MiniGameTypeEnum) const {
    NOT_BUILT_YET("");
    return false;
}
engine::DateTime MiniGameEventManager::GetEnd() const {
    NOT_BUILT_YET("");
    return {};
}
void MiniGameEventManager::AskTop(Week, Leaderboards::Answer) const { NOT_BUILT_YET(""); }
void MiniGameEventManager::AskAroundPlayer(Week, Leaderboards::Answer) const { NOT_BUILT_YET(""); }
engine::Task<std::optional<int32_t>> MiniGameEventManager::GetLastPosition() {
    NOT_BUILT_YET("");
    co_return std::optional<int32_t>{};
}
void MiniGameEventManager::Save() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
