#include "game/MiniGames/MiniGamesSaveData.h"

#include <algorithm>

#include "game/Core/NotBuiltYet.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::MiniGamesSaveData, priceIterations, scores, dayEndsInTime)

namespace Kelvane::Orvo {

std::string MiniGamesSaveData::SAVE_PATH() const { return FILENAME_MINIGAMES; }

// Files with more scores than there are games are of an older version, whose scores don't compare; only the last is kept.
void MiniGamesSaveData::ConvertFromLegacySaveData() {
    if (scores.size() > MINI_GAMES_COUNT) std::fill(scores.begin(), scores.end() - 1, 0);
}

MiniGamesSaveData& MiniGamesSaveData::CompileSaveData(MiniGamesManager&) {
    NOT_BUILT_YET("");
    static MiniGamesSaveData none;
    return none;
}

}  // namespace Kelvane::Orvo
