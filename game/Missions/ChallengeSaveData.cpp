#include "game/Missions/ChallengeSaveData.h"

#include "game/Core/NotBuiltYet.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::ChallengeSaveData, currentChallengeId, previousChallengeId, previousTutoChallengeId, previousRegularChallengeId,
        failedRegularChallenge, currentChallengeEnding, currentChallengeState)

namespace Kelvane::Orvo {

std::string ChallengeSaveData::SAVE_PATH() const { return FILENAME_CHALLENGE; }

ChallengeSaveData& ChallengeSaveData::CompileSaveData(ChallengeManager&) {
    NOT_BUILT_YET("");
    static ChallengeSaveData none;
    return none;
}

}  // namespace Kelvane::Orvo
