#include "game/Missions/MissionSaveData.h"

#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::MissionItemSaveData, missionId, state, xp, coin, ticket, cardPackId, hasNewBadge, startDateTime, counter1,
        objective1, objective2, param)
REFLECT(Kelvane::Orvo::MissionSaveData, missions)

namespace Kelvane::Orvo {

std::string MissionSaveData::SAVE_PATH() const { return FILENAME_MISSION; }

}  // namespace Kelvane::Orvo
