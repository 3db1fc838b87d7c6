/*
 * Keeps a copy of one backend statistic, so that the game can ask at any time without waiting for
 * the network. UpdateCachedValues sends the request and returns at once; TakeStatistics stores the
 * answer when it comes.
 */
#include "game/Player/CachedStatisticsInformation.h"

#include "engine/core/PerRun.h"
#include "game/Core/DebugTools.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

static constexpr const char* BAN_FROM_ANY_CORPORATION_KEY = "BanFromAnyCorporation";
static engine::PerRun<bool> isBannedFromAnyCorporation;

// What was never set stays as it is.
static void TakeStatistics(const services::GetPlayerStatisticsResult& result) {
    // Exactly 1 means banned, any other value clears the flag. An answer without this statistic
    // leaves the flag alone.
    for (const services::StatisticValue& statistic : result.Statistics)
        if (statistic.StatisticName == BAN_FROM_ANY_CORPORATION_KEY) isBannedFromAnyCorporation = statistic.Value == 1;
}

// Until the answer is there, and also after an error, which is only logged, the former value goes
// on being given.
void CachedStatisticsInformation::UpdateCachedValues() {
    services::PlayFabClientAPI::Instance().GetPlayerStatistics(
        {{BAN_FROM_ANY_CORPORATION_KEY}}, {&TakeStatistics},
        {[](const services::PlayFabError& error) { DebugTools::LogError(error.GenerateErrorReport()); }});
}
bool CachedStatisticsInformation::IsBannedFromAnyCorporation() { return *isBannedFromAnyCorporation; }
void CachedStatisticsInformation::Reset() { isBannedFromAnyCorporation = false; }

}  // namespace Kelvane::Orvo
