#include "game/SaveManager/SessionSaveData.h"

#include "engine/app/Engine.h"
#include "engine/files/Preferences.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::SessionSaveData, LastLoginLocation, PreviousPlayerIDs)

namespace Kelvane::Orvo {
namespace {
constexpr const char* PLAYER_SAVE_GAME_PLAYER_ID_KEY = "SaveGamePlayerId";
}

std::string SessionSaveData::SAVE_PATH() const { return FILENAME_SESSION; }

std::string SessionSaveData::LoadPlayerId() { return engine::Engine::Get().GetPreferences().GetText(PLAYER_SAVE_GAME_PLAYER_ID_KEY); }

// Written at once: an id that is older than the save would make the next start ask the player which save to keep.
void SessionSaveData::StorePlayerId(const std::string& playerId) {
    engine::Preferences& preferences = engine::Engine::Get().GetPreferences();
    preferences.SetText(PLAYER_SAVE_GAME_PLAYER_ID_KEY, playerId);
    preferences.Flush();
}
void SessionSaveData::DeletePlayerId() {
    engine::Preferences& preferences = engine::Engine::Get().GetPreferences();
    preferences.Delete(PLAYER_SAVE_GAME_PLAYER_ID_KEY);
    preferences.Flush();
}

}  // namespace Kelvane::Orvo
