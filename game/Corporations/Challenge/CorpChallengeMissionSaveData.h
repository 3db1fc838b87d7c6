/*
 * Describes the saved form of the challenge's missions: what each mission saves of itself, plus
 * the challenge it belongs to and its stars. The manager writes both lists as a whole and checks
 * each entry again when it restores them.
 */
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/Missions/MissionSaveData.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class CorpChallengeMissionManager;

struct CorpChallengeMissionItemSaveData : MissionItemSaveData {
    REFLECTED;
    // Restore skips a mission whose id is not that of the current challenge.
    std::string corpChallengeId;
    int32_t corpChallengeCurrencyAmount = 0;  // the stars it pays
};

// The missions of the challenge between corporations.
struct CorpChallengeMissionSaveData final : SaveData<Whose::Player, CorpChallengeMissionManager, CorpChallengeMissionSaveData> {
    REFLECTED;
    std::vector<std::optional<CorpChallengeMissionItemSaveData>> dailyMissions, eventMissions;

    std::string SAVE_PATH() const override;
    CorpChallengeMissionSaveData& CompileSaveData(CorpChallengeMissionManager& manager);
};

}  // namespace Kelvane::Orvo
