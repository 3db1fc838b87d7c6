#include "services/PlayFab/LeaderboardRecords.h"

namespace services {

REFLECT(PlayerLeaderboardEntry, PlayFabId, DisplayName, StatValue, Position)
REFLECT(GetLeaderboardRequest, StatisticName, StartPosition, MaxResultsCount, Version)
REFLECT(GetLeaderboardResult, Leaderboard, Version)
REFLECT(GetLeaderboardAroundPlayerRequest, StatisticName, MaxResultsCount, Version)
REFLECT(GetLeaderboardAroundPlayerResult, Leaderboard, Version)

}  // namespace services
