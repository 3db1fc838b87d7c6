// Statistics of the players, and the leaderboards that rank them. "Backend/Leaderboards.json" lists those that start anew after some days:
// they add up what they are sent, and the best of each period get prizes.
#include "services/PlayFab/Leaderboards.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "services/PlayFab/Inventory.h"

namespace services {
namespace {

// Keeps one value per statistic, version and player, where the version is the number of the period
// that the time falls into. Nothing is reset when a period ends: new values go under the next
// version, and the old rows stay readable. PayPrizes settles the ended versions when a call comes
// in, and prizesPaid remembers how far it got. The table statements depend on their order, as the
// old values are copied to version 0 before their table is dropped and the new one takes its name.
const Tables tables("Leaderboards",
                    {"CREATE TABLE IF NOT EXISTS statistics(player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE, name TEXT,"
                     " value INTEGER NOT NULL, PRIMARY KEY(player, name))",
                     "CREATE TABLE scores(name TEXT, version INTEGER, player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE,"
                     " value INTEGER NOT NULL, PRIMARY KEY(name, version, player))",
                     "INSERT INTO scores SELECT name, 0, player, value FROM statistics", "DROP TABLE statistics",
                     "CREATE TABLE prizesPaid(name TEXT PRIMARY KEY, version INTEGER NOT NULL)",
                     "ALTER TABLE scores RENAME TO statistics"});

constexpr int32_t MOST_POINTS = 1000;  // at once, where there are prizes

// Covers the positions after the previous prize's last one, so the list must be sorted by
// lastPosition. With 1, 3 and 10, the winner gets the first item, the next two the second, and the
// fourth to tenth the third.
struct LeaderboardPrize {
    REFLECTED;
    int32_t lastPosition = 0;  // from 1
    std::string item;
};
struct LeaderboardPeriod {
    REFLECTED;
    std::string statistic;
    int32_t days = 0;  // none: it never starts anew
    std::vector<LeaderboardPrize> prizes;

    // Counted from a Monday.
    static engine::DateTime First() { return engine::DateTime(2024, 1, 1); }
    // With 7 days, January 1 to 7, 2024 is version 0 and January 8 starts version 1. Earlier times
    // count as 0. Changing a statistic's days renumbers its versions, while stored rows and
    // prizesPaid keep the old numbers.
    int32_t VersionAt(engine::DateTime time) const {
        return days ? std::max(0, static_cast<int32_t>((time - First()).Ticks() / (days * engine::TimeSpan::PER_DAY))) : 0;
    }
    // This is also the first moment of the next version: with 7 days, version 0 ends as January 8
    // begins.
    engine::DateTime EndOf(int32_t version) const { return First() + engine::TimeSpan((version + 1) * days * engine::TimeSpan::PER_DAY); }
};
REFLECT(LeaderboardPrize, lastPosition, item)
REFLECT(LeaderboardPeriod, statistic, days, prizes)

std::vector<LeaderboardPeriod> ReadPeriods() {
    return engine::ReadRecords<LeaderboardPeriod>(engine::WriteJson(ReadTable("Leaderboards"))).value_or(std::vector<LeaderboardPeriod>());
}
LeaderboardPeriod PeriodOf(const std::string& statistic) {
    for (const LeaderboardPeriod& period : ReadPeriods())
        if (period.statistic == statistic) return period;
    // A statistic that isn't listed has no days, so it stays at version 0 and takes no prizes.
    return {statistic, 0, {}};
}

UpdatePlayerStatisticsResult UpdatePlayerStatistics(Caller& caller, const UpdatePlayerStatisticsRequest& r) {
    PayPrizes(caller);
    for (const StatisticUpdate& update : r.Statistics) {
        const LeaderboardPeriod period = PeriodOf(update.StatisticName);
        // The limit holds for each statistic with a period, whether or not it lists prizes.
        const int32_t value = period.days ? std::min(update.Value, MOST_POINTS) : update.Value;
        // `excluded` is the row that was to be inserted. With 900 stored and 1500 sent, 1000 are
        // added and 1900 stored. The sum is kept within 32 bits, because readers cast it to
        // int32_t.
        const char* const sum = period.days ? "MAX(-2147483648, MIN(2147483647, value+excluded.value))" : "excluded.value";
        // The first update in a new period meets no row of that version, so it starts from the
        // sent value instead of adding to the last period's.
        caller.data.Run((std::string("INSERT INTO statistics VALUES(?, ?, ?, ?) ON CONFLICT DO UPDATE SET value=") + sum).c_str(),
                        {update.StatisticName, period.VersionAt(caller.now), caller.player, value});
    }
    return {};
}
GetPlayerStatisticsResult GetPlayerStatistics(Caller& caller, const GetPlayerStatisticsRequest& r) {
    GetPlayerStatisticsResult result;
    const std::vector<LeaderboardPeriod> periods = ReadPeriods();
    caller.data.Query("SELECT name, value, version FROM statistics WHERE player=? ORDER BY name", {caller.player},
                      [&](const Database::Row& row) {
                          const auto period = std::ranges::find(periods, row.Text(0), &LeaderboardPeriod::statistic);
                          // Leaves out the rows of past periods. A player who has sent nothing in
                          // the current one gets no entry for that statistic.
                          if (row.Number(2) != (period == periods.end() ? 0 : period->VersionAt(caller.now))) return;
                          if (r.StatisticNames.empty() || std::ranges::find(r.StatisticNames, row.Text(0)) != r.StatisticNames.end())
                              result.Statistics.push_back({row.Text(0), static_cast<int32_t>(row.Number(1))});
                      });
    return result;
}

// Equal values are ordered by player id, which keeps pages stable. GetLeaderboardAroundPlayer
// counts by the same order, so the two must change together.
std::vector<PlayerLeaderboardEntry> ReadRanks(Caller& caller, const std::string& name, int32_t version, int64_t from, int64_t count) {
    std::vector<PlayerLeaderboardEntry> entries;
    caller.data.Query(
        "SELECT player, players.name, value FROM statistics JOIN players ON players.id=player"
        " WHERE statistics.name=? AND version=? ORDER BY value DESC, player LIMIT ? OFFSET ?",
        {name, version, count, from}, [&](const Database::Row& row) {
            PlayerLeaderboardEntry& entry = entries.emplace_back();
            entry.PlayFabId = entry.Profile.PlayerId = row.Text(0);
            entry.DisplayName = entry.Profile.DisplayName = row.Text(1);
            entry.StatValue = static_cast<int32_t>(row.Number(2));
            // The entry is already in the list, hence the -1: from 20, the first row gets 20.
            entry.Position = static_cast<int32_t>(from) + static_cast<int32_t>(entries.size()) - 1;
        });
    // The profile shows the values at version 0, where statistics without a period are kept.
    for (PlayerLeaderboardEntry& entry : entries)
        caller.data.Query("SELECT name, value FROM statistics WHERE player=? AND version=0", {entry.PlayFabId},
                          [&](const Database::Row& row) {
                              entry.Profile.Statistics.push_back({row.Text(0), static_cast<int32_t>(row.Number(1))});
                          });
    return entries;
}

// The common start of both leaderboard calls. It settles which version is meant, and the callers
// read the ranks of result.Version.
template <class Result, class Request>
Result Answer(Caller& caller, const Request& r) {
    PayPrizes(caller);
    Result result;
    const LeaderboardPeriod period = PeriodOf(r.StatisticName);
    const int32_t current = period.VersionAt(caller.now);
    result.Version = r.Version < 0 ? current : r.Version;
    if (period.days && result.Version == current) result.NextReset = period.EndOf(current);
    return result;
}
GetLeaderboardResult GetLeaderboard(Caller& caller, const GetLeaderboardRequest& r) {
    auto result = Answer<GetLeaderboardResult>(caller, r);
    result.Leaderboard =
        ReadRanks(caller, r.StatisticName, result.Version, std::max(r.StartPosition, 0), std::clamp(r.MaxResultsCount, 1, 100));
    return result;
}
GetLeaderboardAroundPlayerResult GetLeaderboardAroundPlayer(Caller& caller, const GetLeaderboardAroundPlayerRequest& r) {
    auto result = Answer<GetLeaderboardAroundPlayerResult>(caller, r);
    const int64_t count = std::clamp(r.MaxResultsCount, 1, 100);
    int64_t position = 0;
    bool hasValue = false;
    // Counts who stands ahead of the player, which is his position from 0. Without a value of his
    // own the join gives NULL, so everybody counts and he comes after the last.
    caller.data.Query(
        "SELECT COUNT(*) FROM statistics s LEFT JOIN statistics own ON own.name=s.name AND own.version=s.version AND own.player=?"
        " WHERE s.name=? AND s.version=? AND (own.value IS NULL OR s.value>own.value OR (s.value=own.value AND s.player<own.player))",
        {caller.player, r.StatisticName, result.Version}, [&](const Database::Row& row) { position = row.Number(0); });
    // Puts him near the middle: at position 25 with a count of 10, entries 20 to 29 are read. At
    // position 3 the window starts at 0.
    result.Leaderboard = ReadRanks(caller, r.StatisticName, result.Version, std::max<int64_t>(position - count / 2, 0), count);
    for (const PlayerLeaderboardEntry& entry : result.Leaderboard) hasValue |= entry.PlayFabId == caller.player;
    // With 40 ranked players and a count of 10, entries 35 to 39 were read and he follows at 40.
    if (!hasValue) {
        if (static_cast<int64_t>(result.Leaderboard.size()) == count) result.Leaderboard.erase(result.Leaderboard.begin());
        PlayerLeaderboardEntry& own = result.Leaderboard.emplace_back();
        own.PlayFabId = caller.player;
        own.DisplayName = NameOf(caller, caller.player);
        own.Position = static_cast<int32_t>(position);
    }
    return result;
}

const Calls calls({
    {"UpdatePlayerStatistics", UpdatePlayerStatistics},
    {"GetPlayerStatistics", GetPlayerStatistics},
    {"GetLeaderboard", GetLeaderboard},
    {"GetLeaderboardAroundPlayer", GetLeaderboardAroundPlayer},
});

}  // namespace

void PayPrizes(Caller& caller) {
    for (const LeaderboardPeriod& period : ReadPeriods()) {
        const int32_t last = period.VersionAt(caller.now) - 1;
        // A statistic without a row in prizesPaid starts as paid up, so periods from before its
        // first check bring no prizes.
        int64_t paid = last;
        caller.data.Query("SELECT version FROM prizesPaid WHERE name=?", {period.statistic},
                          [&](const Database::Row& row) { paid = row.Number(0); });
        // Catches up on each period missed: with 4 paid and version 7 running, 5 and 6 are paid
        // now. Without a period, last is -1 and nothing runs.
        for (int32_t version = static_cast<int32_t>(paid) + 1; version <= last; ++version) {
            if (period.prizes.empty()) break;
            for (const PlayerLeaderboardEntry& entry : ReadRanks(caller, period.statistic, version, 0, period.prizes.back().lastPosition)) {
                // Always finds one, since no more entries are read than the last prize covers.
                const auto prize =
                    std::ranges::find_if(period.prizes, [&](const LeaderboardPrize& p) { return entry.Position < p.lastPosition; });
                // A value of 0 or less wins nothing but keeps its position, so nobody moves up for
                // it.
                if (entry.StatValue > 0) Grant(caller, entry.PlayFabId, prize->item);
            }
        }
        // Keeps the next call from paying the same versions again. It is also written where there
        // are no prizes, so prizes listed later don't reach back.
        caller.data.Run("INSERT OR REPLACE INTO prizesPaid VALUES(?, ?)", {period.statistic, last});
    }
}

}  // namespace services
