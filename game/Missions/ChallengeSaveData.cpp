#include "game/Missions/ChallengeSaveData.h"

#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::ChallengeSaveData, currentChallengeId, previousChallengeId, previousTutoChallengeId, previousRegularChallengeId,
        failedRegularChallenge, currentChallengeEnding, currentChallengeState)

namespace Kelvane::Orvo {

std::string ChallengeSaveData::SAVE_PATH() const { return FILENAME_CHALLENGE; }

}  // namespace Kelvane::Orvo
