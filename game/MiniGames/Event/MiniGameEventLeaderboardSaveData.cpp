/*
 * Turns the manager's player state into the record that is written to disk.
 * MiniGameEventManager::Save fills it through CompileSaveData, and MiniGameEventManager::Load
 * copies the same four fields back.
 */
#include "game/MiniGames/Event/MiniGameEventLeaderboardSaveData.h"

#include "game/MiniGames/Event/MiniGameEventManager.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::MiniGameEventLeaderboardSaveData, HasPlayedInLatestEvent, HasEarnedVozivud, LastPlayedEventVersion,
        LastSelectedMiniGame)

namespace Kelvane::Orvo {

std::string MiniGameEventLeaderboardSaveData::SAVE_PATH() const { return FILENAME_MINI_GAME_EVENT_LEADERBOARD; }

MiniGameEventLeaderboardSaveData& MiniGameEventLeaderboardSaveData::CompileSaveData(MiniGameEventManager& manager) {
    // These are private fields of the manager, which names this struct as a friend. A new field
    // needs a line here and one in Load.
    HasPlayedInLatestEvent = manager.hasPlayedCurrentEvent;
    HasEarnedVozivud = manager.hasEarnedVozivud;
    LastPlayedEventVersion = manager.lastPlayedVersion;
    LastSelectedMiniGame = manager.lastPlayedGame;
    return *this;
}

}  // namespace Kelvane::Orvo
