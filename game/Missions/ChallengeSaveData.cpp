/*
 * Copies the manager's challenge state into the record for the save file, and names that file.
 */
#include "game/Missions/ChallengeSaveData.h"

#include "game/Core/Time/DateUtils.h"
#include "game/Missions/ChallengeManager.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::ChallengeSaveData, currentChallengeId, previousChallengeId, previousTutoChallengeId, previousRegularChallengeId,
        failedRegularChallenge, currentChallengeEnding, currentChallengeState, challenge)

namespace Kelvane::Orvo {

std::string ChallengeSaveData::SAVE_PATH() const { return FILENAME_CHALLENGE; }

ChallengeSaveData& ChallengeSaveData::CompileSaveData(ChallengeManager& manager) {
    currentChallengeId = manager.currentChallengeId;
    previousChallengeId = manager.previousChallengeId;
    previousTutoChallengeId = manager.previousTutoChallengeId;
    previousRegularChallengeId = manager.previousRegularChallengeId;
    failedRegularChallenge = manager.failedRegularChallenge;
    currentChallengeEnding = JsonUtilityX::DateTime2String(manager.currentChallengeEnding);
    // Saved as a plain number, so reordering ChallengeState would change the meaning of existing
    // saves.
    currentChallengeState = static_cast<int32_t>(manager.currentChallengeState);
    // Copies the whole row rather than its id, so the drawn challenge no longer depends on the
    // table. Without a current challenge the field is left as it is.
    if (manager.currentChallenge) challenge = *manager.currentChallenge;
    return *this;
}

}  // namespace Kelvane::Orvo
