#include "game/Seasonal/SeasonalMiniGameSaveData.h"

#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::SpawnPosition, position, eulerAngles)
REFLECT(Kelvane::Orvo::SeasonalMiniGameSaveData, spawnPositions, numberOfEntertainersCollected, isMiniGameActive, hasRewardBeenClaimed,
        miniGameRestartTime, season)

namespace Kelvane::Orvo {

static const PublicSaveFile isPublic(FILENAME_ENTERTAINERS_MINI_GAME);

std::string SeasonalMiniGameSaveData::SAVE_PATH() const { return FILENAME_ENTERTAINERS_MINI_GAME; }

}  // namespace Kelvane::Orvo
