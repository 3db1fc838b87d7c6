/*
 * Registers the ranking's reward row with the reflection: its fields and the name of its table.
 */
#include "game/MiniGames/MiniGameEventLeaderboardDescriptions.h"

REFLECT(Kelvane::Orvo::MiniGameEventLeaderboardDescriptions, FirstPosition, Icon, Reward1Type, Reward1Amount, Reward2Type, Reward2Amount,
        Reward3Type, Reward3Amount)
REFLECT_ROW(Kelvane::Orvo::MiniGameEventLeaderboardDescriptions, .table = "MiniGameEventLeaderboardDescriptions")
