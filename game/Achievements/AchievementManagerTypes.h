/*
 * Gives the achievements their common terms: what is counted, how far one has come, the tab it
 * belongs to, and the events with the type of data that each carries. Progress travels as an
 * AchievementGoal event whose AchievementGoalData names a goal and an amount.
 */
#pragma once
#include <cstdint>
#include <string>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

// Stays incomplete here: whoever reads the data of an AchievementBubble has to include the
// achievement's own header.
struct AchievementData;
struct AchievementGoalData;

// Progress, claims and notices of achievements.
enum class AchievementEvents : int32_t {
    ClaimAchievement,
    AchievementGoal,
    AchievementCheckMark,
    AchievementBubble,
};
EVENT_DATA(AchievementEvents::ClaimAchievement, std::string)  // the achievement's asset name
EVENT_DATA(AchievementEvents::AchievementGoal, AchievementGoalData)
EVENT_DATA(AchievementEvents::AchievementCheckMark, bool)          // something can be claimed
EVENT_DATA(AchievementEvents::AchievementBubble, AchievementData)  // just reached

// What achievements count.
enum class AchievementGoalEnum : int32_t {
    // No member has a written number, so each takes its position: None is 0, ParkValue 1,
    // SpendCoins 2. One that is inserted in the middle shifts all that follow it.
    None,
    ParkValue,
    SpendCoins,
    GatherCoins,
    PeepCount,
    PeepSatisfaction,
    BadPeepSatisfaction,
    PeepBubble,
    CarHonk,
    EveryCoasterType,
    EveryJuniorRides,
    EveryFamilyRides,
    EveryThrillRides,
    EveryItems,
    BathroomsCount,
    InfoBoothCount,
    MechanicalCount,
    DecoValue,
    EveryFoodType,
    CoasterIntensity,
    CoasterExcitement,
    CoasterNausea,
    PerfectCoaster,
    CoasterLength,
    CoasterHeight,
    CoasterSpeed,
    JanitorCount,
    EntertainerCount,
    InvertedSpecialInsert,
    ColoredBuilding,
    TouchFlyingOne,
    TouchFlyingAll,
    Quintora,
    PopNegativeBubbles,
    FriendsCount,
    UseBillboardLandmarkCount,
    PopPositiveBubbles,
    UseAllBlueprints,
    UpInSmoke,
    UseBlueprint,
    UseTypeBlueprint,
    MoreAirTimeThenDrops,
    LaunchedScenarioCount,
    QuintoraCollection
};

// Progress towards a goal.
struct AchievementGoalData {
    AchievementGoalEnum goal{};
    // Unsigned, so an event cannot carry a decrease.
    uint64_t amount = 0;
};

// The tabs of the achievements' list.
enum class AchievementFilterEnum : int32_t { None, Park, Coaster, Management, Collection, Social, Landmark, MixedScenario };

// Closed is claimed.
enum class AchievementState : int32_t { InProgress, Resolved, Closed };

}  // namespace Kelvane::Orvo
