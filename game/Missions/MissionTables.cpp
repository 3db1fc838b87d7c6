/*
 * Ties the mission tables to their columns and answers two questions about a row: whether a player
 * may get it and what it pays. Both answers are worked out from the row's fields at each call, so
 * a row whose amounts were changed pays the changed ones.
 */
#include "game/Missions/MissionTables.h"

#include "game/Core/Start/FeatureStateManager.h"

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

// ---- Tables

bool MissionTable::IsOpenTo(int32_t playerLevel) const {
    // Both ends count: 5 to 10 admits levels 5 and 10, while 5 to -1 admits 5 and everything
    // above. The feature is asked last, only when the level fits.
    return playerLevel >= minLevel && (maxLevel == -1 || playerLevel <= maxLevel) &&
           FeatureStateManager::Instance().IsFeatureActive(feature);
}

Reward MissionTable::GetReward() const {
    Reward reward{.xp = xp};
    reward.Add(CurrencyTypeEnum::Coin, coin);
    reward.Add(CurrencyTypeEnum::Ticket, ticket);
    reward.AddCardPacks(cardPackId);
    return reward;
}

}  // namespace Kelvane::Orvo
