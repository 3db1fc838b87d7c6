#pragma once
#include <cstdint>
#include <string>

#include "game/MiniGames/MiniGameTypes.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class MiniGameEventManager;

// The last week in which the player took part in the mini-games' event.
struct MiniGameEventLeaderboardSaveData final : SaveData<Whose::MainPark, MiniGameEventManager, MiniGameEventLeaderboardSaveData> {
    REFLECTED;
    bool HasPlayedInLatestEvent = false;
    bool HasEarnedVozivud = false;            // ever
    int32_t LastPlayedEventVersion = -1;      // as the backend counts the weeks
    MiniGameTypeEnum LastSelectedMiniGame{};  // that was featured then

    std::string SAVE_PATH() const override;
    MiniGameEventLeaderboardSaveData& CompileSaveData(MiniGameEventManager& manager);
};

}  // namespace Kelvane::Orvo
