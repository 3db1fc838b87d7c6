#include "game/MiniGames/MiniGamesSaveData.h"

#include <algorithm>

#include "game/MiniGames/MiniGamesManager.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::MiniGamesSaveData, priceIterations, scores, dayEndsInTime)

namespace Kelvane::Orvo {

std::string MiniGamesSaveData::SAVE_PATH() const { return FILENAME_MINIGAMES; }

// Files with more scores than there are games are of an older version, whose scores don't compare; only the last is kept.
void MiniGamesSaveData::ConvertFromLegacySaveData() {
    if (scores.size() > MINI_GAMES_COUNT) std::fill(scores.begin(), scores.end() - 1, 0);
}

MiniGamesSaveData& MiniGamesSaveData::CompileSaveData(MiniGamesManager& miniGames) {
    priceIterations.assign(MINI_GAMES_COUNT, 0);
    scores.assign(MINI_GAMES_COUNT, 0);
    for (size_t i = 0; i < MINI_GAMES_COUNT; ++i) {
        const MiniGamesManager::Record& record = miniGames.records[static_cast<MiniGameTypeEnum>(i)];
        priceIterations[i] = record.currentPriceIteration;
        scores[i] = record.currentHighScore;
    }
    dayEndsInTime = engine::ToText(miniGames.dayEndsInTime);
    return *this;
}

}  // namespace Kelvane::Orvo
