/*
 * Lists the members of the four achievement enums by name for the engine's reflection, in the
 * order in which the header declares them.
 */
#include "game/Achievements/AchievementManagerTypes.h"

#include "engine/records/Enum.h"

// These lists are written apart from the enums, so a member that is added, renamed or removed in
// the header has to be changed here as well, at the same place in the order.
REFLECT_ENUM(Kelvane::Orvo::AchievementEvents, ClaimAchievement, AchievementGoal, AchievementCheckMark, AchievementBubble)
REFLECT_ENUM(Kelvane::Orvo::AchievementGoalEnum, None, ParkValue, SpendCoins, GatherCoins, PeepCount, PeepSatisfaction, BadPeepSatisfaction,
             PeepBubble, CarHonk, EveryCoasterType, EveryJuniorRides, EveryFamilyRides, EveryThrillRides, EveryItems, BathroomsCount,
             InfoBoothCount, MechanicalCount, DecoValue, EveryFoodType, CoasterIntensity, CoasterExcitement, CoasterNausea, PerfectCoaster,
             CoasterLength, CoasterHeight, CoasterSpeed, JanitorCount, EntertainerCount, InvertedSpecialInsert, ColoredBuilding,
             TouchFlyingOne, TouchFlyingAll, Quintora, PopNegativeBubbles, FriendsCount, UseBillboardLandmarkCount, PopPositiveBubbles,
             UseAllBlueprints, UpInSmoke, UseBlueprint, UseTypeBlueprint, MoreAirTimeThenDrops, LaunchedScenarioCount, QuintoraCollection)
REFLECT_ENUM(Kelvane::Orvo::AchievementFilterEnum, None, Park, Coaster, Management, Collection, Social, Landmark, MixedScenario)
REFLECT_ENUM(Kelvane::Orvo::AchievementState, InProgress, Resolved, Closed)
