#include "game/Corporations/Challenge/CorpChallengeMissionSaveData.h"

#include "game/Core/NotBuiltYet.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::CorpChallengeMissionItemSaveData, corpChallengeId, corpChallengeCurrencyAmount)
REFLECT_BASE(Kelvane::Orvo::CorpChallengeMissionItemSaveData, Kelvane::Orvo::MissionItemSaveData)
REFLECT(Kelvane::Orvo::CorpChallengeMissionSaveData, dailyMissions, eventMissions)

namespace Kelvane::Orvo {

std::string CorpChallengeMissionSaveData::SAVE_PATH() const { return FILENAME_CORP_CHALLENGE_MISSION; }

CorpChallengeMissionSaveData& CorpChallengeMissionSaveData::CompileSaveData(CorpChallengeMissionManager&) {
    NOT_BUILT_YET("");
    static CorpChallengeMissionSaveData none;
    return none;
}

}  // namespace Kelvane::Orvo
