#include "game/MiniGames/Event/MiniGameEventLeaderboardSaveData.h"

#include "game/Core/NotBuiltYet.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::MiniGameEventLeaderboardSaveData, HasPlayedInLatestEvent, HasEarnedVozivud, LastPlayedEventVersion,
        LastSelectedMiniGame)

namespace Kelvane::Orvo {

std::string MiniGameEventLeaderboardSaveData::SAVE_PATH() const { return FILENAME_MINI_GAME_EVENT_LEADERBOARD; }

MiniGameEventLeaderboardSaveData& MiniGameEventLeaderboardSaveData::CompileSaveData(MiniGameEventManager&) {
    NOT_BUILT_YET("");
    return *this;
}

}  // namespace Kelvane::Orvo
