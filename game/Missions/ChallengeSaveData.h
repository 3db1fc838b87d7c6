#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "game/Missions/ChallengeTables.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class ChallengeManager;

// Where the coaster challenge stands.
struct ChallengeSaveData final : SaveData<Whose::MainPark, ChallengeManager, ChallengeSaveData> {
    REFLECTED;
    std::string currentChallengeId, previousChallengeId, previousTutoChallengeId, previousRegularChallengeId;
    int32_t failedRegularChallenge = 0;
    std::string currentChallengeEnding;
    int32_t currentChallengeState = 0;        // a ChallengeState
    std::optional<ChallengeTable> challenge;  // as it was drawn; none in older files

    std::string SAVE_PATH() const override;
    ChallengeSaveData& CompileSaveData(ChallengeManager& challenges);
};

}  // namespace Kelvane::Orvo
