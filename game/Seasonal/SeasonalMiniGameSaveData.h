/*
 * Holds what the search needs to go on after the park was left: where entertainers still hide, how
 * many were found, and when the next search may start.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class SeasonalMiniGameManager;

// Where an entertainer hides.
struct SpawnPosition {
    REFLECTED;
    engine::Vector3 position{0, 0, 0}, eulerAngles{0, 0, 0};
};

// The search for the season's entertainers.
struct SeasonalMiniGameSaveData final : SaveData<Whose::MainPark, SeasonalMiniGameManager, SeasonalMiniGameSaveData> {
    REFLECTED;
    std::vector<SpawnPosition> spawnPositions;
    int32_t numberOfEntertainersCollected = 0;
    // In a saved record, both false means that the search is over and its pack still waits.
    bool isMiniGameActive = false, hasRewardBeenClaimed = false;
    std::string miniGameRestartTime;
    FilterEnum season{};

    std::string SAVE_PATH() const override;
    SeasonalMiniGameSaveData& CompileSaveData(SeasonalMiniGameManager& manager);
};

}  // namespace Kelvane::Orvo
