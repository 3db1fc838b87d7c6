#pragma once
// Leaderboards rank the players by one statistic. Where the statistic has a period, each period is a version of its own.
#include "services/PlayFab/PlayFabRecords.h"

namespace services {

struct PlayerLeaderboardEntry {
    std::string PlayFabId, DisplayName;
    int32_t StatValue = 0;
    int32_t Position = 0;  // from 0
    PlayerProfileModel Profile;
    REFLECTED;
};
struct GetLeaderboardRequest {
    std::string StatisticName;
    int32_t StartPosition = 0, MaxResultsCount = 10;  // at most 100
    int32_t Version = -1;                             // -1: the current one
    REFLECTED;
};
struct GetLeaderboardResult : PlayFabResult<GetLeaderboardRequest> {
    std::vector<PlayerLeaderboardEntry> Leaderboard;
    int32_t Version = 0;
    std::optional<Moment> NextReset;  // none for a statistic without a period, or an old version
    REFLECTED;
};
struct GetLeaderboardAroundPlayerRequest {
    std::string StatisticName;
    int32_t MaxResultsCount = 10;
    int32_t Version = -1;
    REFLECTED;
};
// The player is always among them. Who has no value yet stands last, with 0.
struct GetLeaderboardAroundPlayerResult : PlayFabResult<GetLeaderboardAroundPlayerRequest> {
    std::vector<PlayerLeaderboardEntry> Leaderboard;
    int32_t Version = 0;
    std::optional<Moment> NextReset;
    REFLECTED;
};

}  // namespace services
