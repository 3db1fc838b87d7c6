/*
 * Lists for reflection the fields of a leaderboard entry and of both ranking calls' requests and
 * results, in the order of their declaration.
 */
#include "services/PlayFab/LeaderboardRecords.h"

namespace services {

REFLECT(PlayerLeaderboardEntry, PlayFabId, DisplayName, StatValue, Position, Profile)
REFLECT(GetLeaderboardRequest, StatisticName, StartPosition, MaxResultsCount, Version)
REFLECT(GetLeaderboardResult, Leaderboard, Version, NextReset)
REFLECT(GetLeaderboardAroundPlayerRequest, StatisticName, MaxResultsCount, Version)
REFLECT(GetLeaderboardAroundPlayerResult, Leaderboard, Version, NextReset)

}  // namespace services
