#pragma once
#include <cstdint>
#include <string>

#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class ChallengeManager;

// Where the coaster challenge stands.
struct ChallengeSaveData final : SaveData<Whose::MainPark, ChallengeManager, ChallengeSaveData> {
    REFLECTED;
    std::string currentChallengeId, previousChallengeId, previousTutoChallengeId, previousRegularChallengeId;
    int32_t failedRegularChallenge = 0;
    std::string currentChallengeEnding;
    int32_t currentChallengeState = 0;  // a ChallengeState

    std::string SAVE_PATH() const override;
    ChallengeSaveData& CompileSaveData(ChallengeManager& challenges);
};

}  // namespace Kelvane::Orvo
