#include "game/Missions/MissionTables.h"

#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::MissionTable, missionId, minLevel, maxLevel, timer, completeCost, locId, icon, objective, minObjective1,
        maxObjective1, minObjective2, maxObjective2, roundObjective, customParameters, xp, coin, ticket, cardPackId, setSpecific,
        nextMissionTrigger, isTutorial, feature)
REFLECT_ROW(Kelvane::Orvo::MissionTable, .table = "MissionTable", .mainKey = "missionId")
REFLECT(Kelvane::Orvo::MissionParamTable, objective, param, objectiveRatio)
REFLECT_ROW(Kelvane::Orvo::MissionParamTable, .table = "MissionParamTable")
REFLECT(Kelvane::Orvo::MissionConfiguration, disableTutorialMissionsAbovePlayerLevel, activeMissionCountMin, activeMissionCountMax,
        increaseActiveMissionCountStartingAtTutoSequence, increaseActiveMissionCountStartingAtPlayerLevel)
REFLECT_ROW(Kelvane::Orvo::MissionConfiguration, .table = "MissionConfiguration")

namespace Kelvane::Orvo {

bool MissionTable::IsOpenTo(int32_t) const {
    NOT_BUILT_YET("");
    return false;
}
TaskReward MissionTable::GetReward() const {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
