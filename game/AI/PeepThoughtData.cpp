/*
 * Ties the records for thoughts and their triggers to their tables, and works out at run time
 * which table holds the texts for a kind of thought. Every record here except PeepThoughtString is
 * bound to one fixed table by REFLECT_ROW. PeepThoughtString has no such binding, and
 * GetThoughtTextTable gives the key of the table to use for a kind. That function uses the numeric
 * value of ThoughtType as an index into a list of endings, so the list and the enum have to be
 * changed together.
 */
#include "game/AI/PeepThoughtData.h"

#include <array>

#include "game/Cardulum/Experts/ParkExpertTypes.h"

namespace Kelvane::Orvo {

// The lists name members exactly as the header declares them, with spellings such as Treshold and
// fullRidelCheckTresholdMax, so a member renamed there has to be renamed here too. REFLECT_BASE
// links ParkExpertPeepThoughtString to PeepThoughtString, which is why its own list holds just
// expertId. Its table, "PeepBubble_Expert", is also the key that GetThoughtTextTable builds from
// the ending "Expert", so those two names must stay in step.
REFLECT(PeepThoughtString, stringID, isPositive, heartDropRate, useFacebook, useFriend)
REFLECT(ParkExpertPeepThoughtString, expertId)
REFLECT_BASE(ParkExpertPeepThoughtString, PeepThoughtString)
REFLECT_ROW(ParkExpertPeepThoughtString, .table = "PeepBubble_Expert")
REFLECT(PeepBubbleColor, isPositive, color)
REFLECT_ROW(PeepBubbleColor, .table = "PeepBubbleColor")
REFLECT(PBTriggersCoverage, mechaBoothCoverageLowTrigger, mechaBoothCoverageHighTrigger, mechaBoothCoverageCountTrigger,
        infoBoothCoverageLowTrigger, infoBoothCoverageHighTrigger, infoBoothCoverageCountTrigger, janitorBoothCoverageLowTrigger,
        janitorBoothCoverageHighTrigger, janitorBoothCoverageCountTrigger, entertainerBoothCoverageLowTrigger,
        entertainerBoothCoverageHighTrigger, entertainerBoothCoverageCountTrigger)
REFLECT_ROW(PBTriggersCoverage, .table = "PB_Triggers_Coverage")
REFLECT(PBTriggersCritical, criticalCheckTresholdMin, criticalCheckTresholdMax, criticalTrigger)
REFLECT_ROW(PBTriggersCritical, .table = "PB_Triggers_Critical")
REFLECT(PBTriggersLeaveZero, leaveZeroCheckTresholdMin, leaveZeroCheckTresholdMax, leaveZeroTrigger)
REFLECT_ROW(PBTriggersLeaveZero, .table = "PB_Triggers_LeaveZero")
REFLECT(PBTriggersMidLife, midLifeTrigger, midLifeRandom, midLifeCountTrigger, midLifeCounterStart)
REFLECT_ROW(PBTriggersMidLife, .table = "PB_Triggers_MidLife")
REFLECT(PBTriggersRideFull, fullRideTrigger, fullRideCheckTresholdMin, fullRidelCheckTresholdMax)
REFLECT_ROW(PBTriggersRideFull, .table = "PB_Triggers_RideFull")
REFLECT(PBTriggersRidePrice, tooExpensiveRideTrigger, veryCheapRideTrigger)
REFLECT_ROW(PBTriggersRidePrice, .table = "PB_Triggers_RidePrice")
REFLECT(PBTriggersFavorite, favoriteRideCounterTrigger, favoriteFoodCounterTrigger)
REFLECT_ROW(PBTriggersFavorite, .table = "PB_Triggers_Favorite")
REFLECT(PBTriggersDecoration, decoratedValueTrigger, decoratedCounterTrigger)
REFLECT_ROW(PBTriggersDecoration, .table = "PB_Triggers_Decoration")
REFLECT(PBTriggersEntrance, entranceVeryExpensiveTrigger, entranceVeryCheapTrigger)
REFLECT_ROW(PBTriggersEntrance, .table = "PB_Triggers_Entrance")
REFLECT(PBTriggersPeepTrain, peepTrainTrigger, peepTrainRandom)
REFLECT_ROW(PBTriggersPeepTrain, .table = "PB_Triggers_PeepTrain")
REFLECT(PBTriggerDirty, dirtyCountTrigger)
REFLECT_ROW(PBTriggerDirty, .table = "PB_Triggers_Dirty")
REFLECT(PBTriggerEntertainerCount, entertainerCountTrigger)
REFLECT_ROW(PBTriggerEntertainerCount, .table = "PB_Triggers_Entertainers")
REFLECT(PBTriggerEndLifeCount, endLifeCountTrigger)
REFLECT_ROW(PBTriggerEndLifeCount, .table = "PB_Triggers_LeaveTimeOut")
REFLECT(PBTriggerBroken, brokenTrigger)
REFLECT_ROW(PBTriggerBroken, .table = "PB_Triggers_RideBroken")
REFLECT(PBTriggersRideCantReach, cantReachRideTrigger)
REFLECT_ROW(PBTriggersRideCantReach, .table = "PB_Triggers_RideCantReach")
REFLECT(PBTriggersCapacity, capacityRatioValueTrigger, capacityRatioTrigger)
REFLECT_ROW(PBTriggersCapacity, .table = "PB_Triggers_Capacity")
REFLECT(PBTriggersQuality, qualityRatioValueTrigger, qualityRatioTrigger)
REFLECT_ROW(PBTriggersQuality, .table = "PB_Triggers_Quality")
REFLECT(PBTriggersRestoBalance, restoBalanceRatioTrigger)
REFLECT_ROW(PBTriggersRestoBalance, .table = "PB_Triggers_RestoBalance")
REFLECT(PBParameters, fillAtStartMaxValue, stayOnScreenTime)
REFLECT_ROW(PBParameters, .table = "PB_Parameters")

// The endings of the tables' names, in the order of the kinds.
static constexpr std::array TEXT_TABLES{"",
                                        "LeaveFun",
                                        "LeaveHygiene",
                                        "LeaveFood",
                                        "LeaveEuphoric",
                                        "LeaveVeryHappy",
                                        "LeaveSlightlyHappy",
                                        "LeaveNeutral",
                                        "CriticalFun",
                                        "CriticalHygiene",
                                        "CriticalFood",
                                        "",
                                        "Euphoric",
                                        "VeryHappy",
                                        "SlightlyHappy",
                                        "Neutral",
                                        "RideFull",
                                        "RideCantReach",
                                        "RideBroken",
                                        "RideTooExpensive",
                                        "RideVeryCheap",
                                        "DecoratedRide",
                                        "FavoriteIntensity",
                                        "FavoriteFood",
                                        "EntranceVeryCheap",
                                        "EntranceVeryExpensive",
                                        "BadInfo",
                                        "GoodInfo",
                                        "BadMaintenance",
                                        "GoodMaintenance",
                                        "BadJanitor",
                                        "GoodJanitor",
                                        "Dirty",
                                        "BadEntertainer",
                                        "GoodEntertainer",
                                        "Entertainers",
                                        "NotEnoughResto",
                                        "NotEnoughRide",
                                        "NotEnoughToilet",
                                        "BadFoodQuality",
                                        "BadRideQuality",
                                        "NotEnoughFastFood",
                                        "NotEnoughSweets",
                                        "NotEnoughHealthy",
                                        "NotEnoughItalian",
                                        "NotEnoughAsian",
                                        "NotEnoughMexican",
                                        "PeepTrain",
                                        "EntertainerMiniGame",
                                        "Expert"};
// None comes right after the last real kind, so its value equals the number of endings. A kind
// added before None without an ending here stops the build. Only the number is checked: two
// endings in the wrong order still compile, and then both kinds would get each other's texts.
static_assert(TEXT_TABLES.size() == static_cast<size_t>(ThoughtType::None));

// Joins the common prefix and the ending for the kind. The kind with the value 1 finds "LeaveFun"
// and gives "PeepBubble_LeaveFun", and the one with the value 2 gives "PeepBubble_LeaveHygiene".
std::string GetThoughtTextTable(ThoughtType type) {
    // The cast to an unsigned type lets one comparison cover both ends of the range, since a
    // negative value would turn into a huge index and fail it as well.
    const auto kind = static_cast<size_t>(type);
    // None has the value TEXT_TABLES.size(), one past the last ending, so it fails this check and
    // gets an empty ending instead of reading beyond the array.
    const std::string ending = kind < TEXT_TABLES.size() ? TEXT_TABLES[kind] : "";
    // An empty ending is returned without the prefix. Otherwise callers would get "PeepBubble_",
    // which is not empty and would pass for the key of a table.
    return ending.empty() ? ending : "PeepBubble_" + ending;
}

}  // namespace Kelvane::Orvo
