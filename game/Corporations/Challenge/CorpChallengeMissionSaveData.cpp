/*
 * Registers the saved fields by name and gives the record its file; CompileSaveData, which fills
 * it, stands with the mission manager, whose private lists it reads.
 */
#include "game/Corporations/Challenge/CorpChallengeMissionSaveData.h"

#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::CorpChallengeMissionItemSaveData, corpChallengeId, corpChallengeCurrencyAmount)
REFLECT_BASE(Kelvane::Orvo::CorpChallengeMissionItemSaveData, Kelvane::Orvo::MissionItemSaveData)
REFLECT(Kelvane::Orvo::CorpChallengeMissionSaveData, dailyMissions, eventMissions)

namespace Kelvane::Orvo {

std::string CorpChallengeMissionSaveData::SAVE_PATH() const { return FILENAME_CORP_CHALLENGE_MISSION; }

}  // namespace Kelvane::Orvo
