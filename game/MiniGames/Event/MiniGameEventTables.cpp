/*
 * Binds four one-row settings types to the tables they are read from, so that code can fetch them
 * as typed records; there is no logic here.
 */
#include "game/MiniGames/Event/MiniGameEventTables.h"

namespace Kelvane::Orvo {

// Each name in such a list is a field of the struct, spelled the same, so renaming a field means
// changing it here too.
REFLECT(LeaderboardSettings, Name, EntriesToFetch, LiveResetFrequency, DelayBeforeRefreshingInventoryInSeconds)
REFLECT_ROW(LeaderboardSettings, .table = "LeaderboardSettings", .zeroWhenMissing = true)
REFLECT(MiniGameEventLevelUnlock, unlockLevel)
REFLECT_ROW(MiniGameEventLevelUnlock, .table = "MiniGameEventLevelUnlock", .zeroWhenMissing = true)
REFLECT(MiniGameEventGracePeriods, LivePeriodBeforeInMinutes, LivePeriodAfterInMinutes)
REFLECT_ROW(MiniGameEventGracePeriods, .table = "MiniGameEventGracePeriods", .zeroWhenMissing = true)
REFLECT(MiniGameEventRewards, MiniGameEventBracket11Pack, LastPositionToEarnReward)
REFLECT_ROW(MiniGameEventRewards, .table = "MiniGameEventRewards", .zeroWhenMissing = true)

}  // namespace Kelvane::Orvo
