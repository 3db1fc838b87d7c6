/*
 * Turns the manager's present state into the record that is saved, and names the file for it.
 */
#include "game/Seasonal/SeasonalMiniGameSaveData.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Time/DateUtils.h"
#include "game/SaveManager/SaveFileNames.h"
#include "game/Seasonal/SeasonalEntertainer.h"
#include "game/Seasonal/SeasonalMiniGameManager.h"

REFLECT(Kelvane::Orvo::SpawnPosition, position, eulerAngles)
REFLECT(Kelvane::Orvo::SeasonalMiniGameSaveData, spawnPositions, numberOfEntertainersCollected, isMiniGameActive, hasRewardBeenClaimed,
        miniGameRestartTime, season)

namespace Kelvane::Orvo {

static const PublicSaveFile isPublic(FILENAME_ENTERTAINERS_MINI_GAME);

std::string SeasonalMiniGameSaveData::SAVE_PATH() const { return FILENAME_ENTERTAINERS_MINI_GAME; }

// Places are appended, so the record must be a fresh one. The manager's rules must be set, which
// holds for the saves it requests, as they belong to a season with a search.
SeasonalMiniGameSaveData& SeasonalMiniGameSaveData::CompileSaveData(SeasonalMiniGameManager& manager) {
    for (const auto& entertainer : manager.entertainers)
        if (entertainer) spawnPositions.push_back({entertainer->Host().Position(), entertainer->Host().EulerAngles()});
    numberOfEntertainersCollected = manager.score;
    isMiniGameActive = manager.isActive;
    hasRewardBeenClaimed = manager.isClaimed;
    // Stays empty during a search, when the next start is not known yet; FollowSeason reads it
    // only for a search that is over.
    if (!isMiniGameActive) miniGameRestartTime = DateUtils::DateTimeToString(manager.nextStart);
    season = manager.rules->season;
    return *this;
}

}  // namespace Kelvane::Orvo
