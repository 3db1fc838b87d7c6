/*
 * Ranks the player by park value on a board of all players and on one for their level. In the main
 * park, PostValue sends the value on entering, on leaving and on a new level; entering also starts
 * CompareRanks. That asks Get for each board in turn, checks the ranks against those in the
 * account, stores the new ones and requests a popup when one is notable. Posts and reads must both
 * use GetStatistic for the name and SCALE for the unit, or they no longer match.
 */
#include "game/Social/Friends/ParkRanking.h"

#include <algorithm>
#include <limits>

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/Park/ParkLimitsData.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerLevel.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Social/Views/NewRankPopupView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "services/PlayFab/PlayFabClientAPI.h"

REFLECT_ENUM(Kelvane::Orvo::ParkRanking::Board, Global, Local)

namespace Kelvane::Orvo {

namespace {

const SocialPlatformsManager* Asker() { return SocialPlatformsManager::Instance(); }  // lives for the run

}  // namespace

constexpr uint64_t SCALE = 1'000;  // a statistic counts thousands

// The static's initializer registers the creation for all parks at program start; HandleEvent then
// picks out the main one.
static const bool made = ParkStartUp::Add(
    ParkStage::Systems, 82, Parks::All, [](ParkManager&) { ParkRanking::Create(); }, [] { ParkRanking::Instance()->Dispose(); });

ParkRanking::ParkRanking() { EventSystem::Register<GameStateEvent, UIEvent>(this); }

void ParkRanking::Dispose() { EventSystem::UnregisterFromAll(this); }

void ParkRanking::HandleEvent(const Event& gameEvent, const engine::Data&) {
    const bool isMain = SystemManager::IsPlayingMainPark();
    if (gameEvent == GameStateEvent::ParkEntered && isMain) engine::StartTask(CompareRanks());
    if ((isMain && (gameEvent == GameStateEvent::ParkEntered || gameEvent == GameStateEvent::ParkExited)) ||
        (gameEvent == UIEvent::AddLevelEvent && isMain))
        PostValue();
}

std::string ParkRanking::GetStatistic(Board board, int32_t level) {
    if (board == Board::Global) return "ParkValue";
    const int32_t first = PlayerLevel::GetFirstLevelAboveMax();
    // If the first level above the maximum is 101, then 101 to 110 become 100 and 111 to 120
    // become 110: level 107 loses (107 - 101) % 10 + 1 = 7.
    if (first > 0 && level >= first) level -= (level - first) % 10 + 1;
    return engine::Format("Level{0}ParkValue", level);
}

std::string ParkRanking::WriteScore(int32_t score) {
    // The product is taken in 64 bits, since a score above 2,147,483 times 1,000 no longer fits in
    // 32.
    return Localization::Instance()->StringFormatParkValue(static_cast<int64_t>(score) * static_cast<int64_t>(SCALE));
}

// A value that has not arrived is out of date soon: the next one replaces it.
void ParkRanking::PostValue() {
    const uint64_t parkValue = SimulationManager::Instance()->GetParkValues().companyValue;
    const int32_t level = Account::GetPlayerLevel();
    const bool takesPart = level >= UNLOCK_LEVEL && level <= PlayerLevel::GetMaxPlayerLevel();
    // The limit is applied before the cast, so a huge value stops at the top of int32_t instead of
    // wrapping. A value of 2,500,999 gives 2500.
    const auto value = static_cast<int32_t>(std::min<uint64_t>(parkValue / SCALE, std::numeric_limits<int32_t>::max()));
    const int32_t score = takesPart ? value : -1;  // -1 takes a former value back
    services::PlayFabClientAPI::Instance().UpdatePlayerStatistics({.Statistics = {{GetStatistic(Board::Global, level), score},
                                                                                  {GetStatistic(Board::Local, level), score},
                                                                                  {"PlayerLevel", level},
                                                                                  {"IsVIP", Account::Instance()->IsVIP()}}},
                                                                  {}, {});
}

void ParkRanking::Get(Board board, engine::Reply<const Standing&> reply) {
    const auto cap = SystemManager::Instance()->GameDataProvider().GetInstance<MaxParkValue>();
    // Scores count thousands, so a cap of 150 gives 150,000,000 and stands for 150 billion, the
    // same as the fallback. The bound of 2,000 keeps the product within int32_t, which 2,148 would
    // exceed. A missing or out-of-range cap takes the fallback.
    const Leaderboards::Question question{
        .statistic = GetStatistic(board, Account::GetPlayerLevel()),
        .highestScore = cap && cap->value >= 1 && cap->value <= 2'000 ? cap->value * 1'000'000 : 150'000'000};
    const auto answered = [question, reply](const Leaderboard& best) {
        const std::string player = SocialPlatformsManager::GetPlayerPlayfabId();
        if (const LeaderboardEntry* const own = best.Find(player)) return reply.Succeed(Standing{best, *own});
        const auto found = [best, reply, player](const Leaderboard& around) {
            const LeaderboardEntry* const own = around.Find(player);
            LeaderboardEntry entry = own ? *own : LeaderboardEntry{.playerId = player};
            // The second question knows nothing of those left out at the top, so they are taken
            // off here: rank 120 with 3 left out becomes 117. A missing own entry has score 0,
            // which means no place.
            entry.rank -= best.leftOut;
            reply.Succeed(Standing{best, entry});
        };
        Leaderboards::Question one = question;
        one.count = 1;
        Leaderboards::GetAroundPlayer(one, {{Asker(), found}, {Asker(), [reply] { reply.Fail(); }}});
    };
    Leaderboards::GetTop(question, {{Asker(), answered}, {Asker(), [reply] { reply.Fail(); }}});
}

static bool IsNotable(int32_t before, int32_t now) {
    // From 12 to 8 the player passes place 10, which is news; from 8 to 5 no mark is passed. An
    // old rank of 0 yields no news.
    return std::ranges::any_of(std::initializer_list<int32_t>{1, 2, 3, 10}, [&](int32_t place) { return before > place && now <= place; });
}

engine::Task<> ParkRanking::CompareRanks() {
    if (Account::GetPlayerLevel() < UNLOCK_LEVEL) co_return;
    const AccountSaveData& account = Account::Instance()->GetRecord();
    const int32_t before[]{account.globalRank, account.localRank};
    // The indexes follow the order of Board, Global 0 and Local 1. now starts as a copy, so a
    // board that fails or has no score keeps its old rank when both are stored.
    int32_t now[]{before[0], before[1]};
    std::optional<NewRank> news;
    for (const Board board : {Board::Local, Board::Global}) {  // the world's counts more: it comes last
        Coroutine<Standing> question([&](auto done, auto failed) { Get(board, {done, failed}); });
        co_await question;
        if (!question.HasSucceeded() || question.SuccessResult().own.score == 0) continue;
        const int32_t rank = now[static_cast<size_t>(board)] = question.SuccessResult().own.rank;
        if (!IsNotable(before[static_cast<size_t>(board)], rank)) continue;
        news = NewRank{rank, board};
        AnalyticsWrapper::SendEvent("leaderboardTopRank",
                                    {{"leaderboardType", board == Board::Global ? "GlobalLeaderboard" : "LocalLeaderboard"},
                                     {"leaderboardRanking", rank},
                                     {"leaderboardPlayerLevel", Account::GetPlayerLevel()}});
    }
    Account::Instance()->SetNewRank(now[0], now[1]);
    // The player may have left while the questions ran, so the park is checked again; the ranks
    // are stored either way.
    if (news && SystemManager::IsPlayingMainPark())
        ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::NewRankPopupView, .viewParameters = *news});
}

}  // namespace Kelvane::Orvo
