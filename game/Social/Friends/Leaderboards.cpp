/*
 * Turns PlayFab's leaderboard answers into Leaderboard values and sends points to statistics.
 * GetTop and GetAroundPlayer differ in the call and in how many entries they ask for; both hand
 * the result to Read, which filters and renumbers it before the answer succeeds. AddScore chains
 * its tasks through lastScore, so that points go out one at a time in the order they came.
 */
#include "game/Social/Friends/Leaderboards.h"

#include <algorithm>

#include "engine/core/PerRun.h"
#include "game/Backend/PlayerNicknameHandler.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Time/Coroutine.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

const LeaderboardEntry* Leaderboard::Find(const std::string& playerId) const {
    const auto found = std::ranges::find(entries, playerId, &LeaderboardEntry::playerId);
    return found == entries.end() ? nullptr : &*found;
}

namespace {

const SocialPlatformsManager* Asker() { return SocialPlatformsManager::Instance(); }  // lives for the run

int32_t GetStatistic(const services::PlayerLeaderboardEntry& entry, const char* name) {
    const auto found = std::ranges::find(entry.Profile.Statistics, name, &services::StatisticModel::Name);
    return found == entry.Profile.Statistics.end() ? 0 : found->Value;
}

template <class Result>
Leaderboard Read(const Result& result, const Leaderboards::Question& question) {
    Leaderboard board{.statistic = question.statistic, .version = result.Version, .nextReset = result.NextReset};
    for (const services::PlayerLeaderboardEntry& entry : result.Leaderboard) {
        // The stop comes before the next entry is judged, so leftOut counts no one behind the last
        // entry kept.
        if (std::ssize(board.entries) == question.count) break;
        const bool isOwn = entry.PlayFabId == SocialPlatformsManager::GetPlayerPlayfabId();
        // The player's own entry stays whatever its value; a negative one becomes score 0 below.
        if (!isOwn && (entry.StatValue < 0 || entry.StatValue > question.highestScore || GetStatistic(entry, "DevPlayer") == 1)) {
            ++board.leftOut;
            continue;
        }
        // Position counts from 0. At Position 4 with one entry left out before it, the rank is 4 +
        // 1 - 1 = 4.
        board.entries.push_back({.playerId = entry.PlayFabId,
                                 .name = isOwn ? SocialPlatformsManager::Instance()->GetPlayerName()
                                               : PlayerNicknameHandler::RemoveRandomIDFromNickname(entry.DisplayName),
                                 .rank = entry.Position + 1 - board.leftOut,
                                 .score = std::max(0, entry.StatValue),
                                 .level = GetStatistic(entry, "PlayerLevel"),
                                 .isVIP = GetStatistic(entry, "IsVIP") == 1});
    }
    return board;
}

engine::PerRun<engine::TaskHandle> lastScore;

// Its own task: the screen and the park that have asked may go. One after the other, or none could tell what its own points changed.
engine::Task<> Add(std::string statistic, int32_t points, engine::TaskHandle earlier) {
    co_await engine::TaskEnd(earlier);
    using services::PlayFabClientAPI, services::PlayFabError;
    const std::string player = SocialPlatformsManager::GetPlayerPlayfabId();
    std::optional<int32_t> before;
    // The pause runs 3, 6, 12, 24, 48 and then 60 seconds. Once another player is logged in the
    // loop ends, and points not yet confirmed are dropped.
    for (float pause = 3; player == SocialPlatformsManager::GetPlayerPlayfabId();
         pause = std::min(pause * 2, 60.0f)) {  // else it is another's game now
        Coroutine<services::GetPlayerStatisticsResult, PlayFabError> look([&](auto done, auto failed) {
            PlayFabClientAPI::Instance().GetPlayerStatistics({.StatisticNames = {statistic}}, done, failed);
        });
        co_await look;
        if (look.HasSucceeded()) {
            const auto& values = look.SuccessResult().Statistics;
            const int32_t now = values.empty() ? 0 : values.front().Value;
            // With 100 before and 20 points, a value of 120 after a failed send means that it
            // counted; 100 means it is sent again. A failed look leaves before as it was, so the
            // comparison still holds on the next round.
            if (before && now == *before + points) co_return;  // it had arrived, and only the answer was lost
            before = now;
            Coroutine<services::UpdatePlayerStatisticsResult, PlayFabError> sending([&](auto done, auto failed) {
                PlayFabClientAPI::Instance().UpdatePlayerStatistics({.Statistics = {{statistic, points}}}, done, failed);
            });
            co_await sending;
            if (sending.HasSucceeded()) co_return;
        }
        co_await engine::RealSeconds(pause);
    }
}

}  // namespace

// Twice as many are asked for, since some are left out.
void Leaderboards::GetTop(const Question& question, Answer answer) {
    const auto answered = [question, answer](const services::GetLeaderboardResult& result) { answer.Succeed(Read(result, question)); };
    // A count of 50 asks for 100, which is also the ceiling, and Read cuts the answer back to 50.
    // If more than 50 are left out, the list comes back shorter.
    services::PlayFabClientAPI::Instance().GetLeaderboard(
        {.StatisticName = question.statistic, .MaxResultsCount = std::clamp(2 * question.count, 1, 100), .Version = question.version},
        {Asker(), answered}, {Asker(), [answer](const services::PlayFabError&) { answer.Fail(); }});
}

// The handle of the task before is passed on before the new one replaces it, which makes each task
// wait for its predecessor.
void Leaderboards::AddScore(const std::string& statistic, int32_t points) {
    *lastScore = engine::StartTask(Add(statistic, points, *lastScore));
}

void Leaderboards::GetAroundPlayer(const Question& question, Answer answer) {
    const auto answered = [question, answer](const services::GetLeaderboardAroundPlayerResult& result) {
        answer.Succeed(Read(result, question));
    };
    // The count is not doubled here: the player's own entry passes the filter in Read, so a count
    // of 1 still yields it.
    services::PlayFabClientAPI::Instance().GetLeaderboardAroundPlayer(
        {.StatisticName = question.statistic, .MaxResultsCount = std::clamp(question.count, 1, 100), .Version = question.version},
        {Asker(), answered}, {Asker(), [answer](const services::PlayFabError&) { answer.Fail(); }});
}

}  // namespace Kelvane::Orvo
