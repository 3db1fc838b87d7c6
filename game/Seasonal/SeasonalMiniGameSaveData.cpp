#include "game/Seasonal/SeasonalMiniGameSaveData.h"

#include "game/Core/NotBuiltYet.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::SpawnPosition, position, eulerAngles)
REFLECT(Kelvane::Orvo::SeasonalMiniGameSaveData, spawnPositions, numberOfEntertainersCollected, isMiniGameActive, hasRewardBeenClaimed,
        miniGameRestartTime, season)

namespace Kelvane::Orvo {

static const PublicSaveFile isPublic(FILENAME_ENTERTAINERS_MINI_GAME);

std::string SeasonalMiniGameSaveData::SAVE_PATH() const { return FILENAME_ENTERTAINERS_MINI_GAME; }

SeasonalMiniGameSaveData& SeasonalMiniGameSaveData::CompileSaveData(SeasonalMiniGameManager&) {
    NOT_BUILT_YET("");
    return *this;
}

}  // namespace Kelvane::Orvo
