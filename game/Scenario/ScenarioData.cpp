/*
 * Makes the scenario records known to the reflection layer: the fields that can be read by name,
 * and for each record type how its rows are found. The other scenario code then asks for rows by
 * type, as the land blockers do with GetInstances. Most types name their table here, while
 * ScenarioVIPRewardBonusData gives none.
 */
#include "game/Scenario/ScenarioData.h"

// The three goals lie in numbered columns, not in a list. GetGoalRewards picks among them by a
// place that counts from 0: 0 gives rewardGoal1, 1 gives rewardGoal2, and whatever is higher gives
// rewardGoal3.
REFLECT(Kelvane::Orvo::ScenarioData, isIn, identificationName, locNameID, locDescID, locExtendedDescID, seasonal, duration, layout,
        startingCardSet, twist, twistValue, completionReward, goal1Criteria, goal2Criteria, goal3Criteria, goal1Value, goal2Value,
        goal3Value, goal1SecondValue, goal2SecondValue, goal3SecondValue, rewardGoal1, rewardGoal2, rewardGoal3)
REFLECT_ROW(Kelvane::Orvo::ScenarioData, .table = "ScenarioTable")
REFLECT(Kelvane::Orvo::ScenarioMedalsValue, tiers, parkValue)
REFLECT_ROW(Kelvane::Orvo::ScenarioMedalsValue, .table = "ScenarioMedalsValue")
REFLECT(Kelvane::Orvo::ScenarioObjectiveLoc, criteria, locId)
REFLECT_ROW(Kelvane::Orvo::ScenarioObjectiveLoc, .table = "ScenarioObjectiveLoc")
REFLECT(Kelvane::Orvo::ScenarioCardTypeSpecificTwistData, scenarioIdentificationName, scenarioTwistEnum, affectedCardType, twistValue)
REFLECT_ROW(Kelvane::Orvo::ScenarioCardTypeSpecificTwistData, .table = "ScenarioCardTypeSpecificTwistTable", .zeroWhenMissing = true)
REFLECT(Kelvane::Orvo::ScenarioVIPRewardBonusData, type, bonus)
REFLECT_ROW(Kelvane::Orvo::ScenarioVIPRewardBonusData)
REFLECT(Kelvane::Orvo::ScenarioLandBlockerData, landBlockerName, bottomLeftXIndex, bottomLeftYIndex, topRightXIndex, topRightYIndex)
REFLECT_ROW(Kelvane::Orvo::ScenarioLandBlockerData, .table = "ScenarioLandBlocker")
REFLECT(Kelvane::Orvo::ScenarioResearchTable, title, image, coin, ticket, duration, cardPackId)
REFLECT_ROW(Kelvane::Orvo::ScenarioResearchTable, .table = "ScenarioResearch")
REFLECT(Kelvane::Orvo::ScenarioResearchParam, VIPTimeReduced, skipTimeReduced)
REFLECT_ROW(Kelvane::Orvo::ScenarioResearchParam, .table = "ScenarioResearchParameter")
