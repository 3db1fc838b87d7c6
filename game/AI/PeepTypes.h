#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The employees that walk about.
enum class StaffType : int32_t { Entertainer, Janitor, None };

// What a guest thinks in a bubble.
enum class ThoughtType : int32_t {
    DecidedToLeavePark,
    DecidedToLeaveParkLowFun,
    DecidedToLeaveParkLowHygiene,
    DecidedToLeaveParkLowFood,
    DecidedToLeaveParkEuphoric,
    DecidedToLeaveParkVeryHappy,
    DecidedToLeaveParkSlightlyHappy,
    DecidedToLeaveParkNeutral,
    ReachedCriticalConditionFun,
    ReachedCriticalConditionHygiene,
    ReachedCriticalConditionFood,
    ReachedMidLife,
    ReachedEuphoric,
    ReachedVeryHappy,
    ReachedSlightlyHappy,
    ReachedNeutral,
    CannotRideFullRide,
    CannotRideNotConnected,
    CannotRideBroken,
    CannotRideTooExpensive,
    FoundGoodDeal,
    DecorationFeedback,
    FavoriteRideFeedback,
    FavoriteFoodFeedback,
    ParkEntranceVeryCheap,
    ParkEntranceVeryExpensive,
    InfoBoothCoverageLow,
    InfoBoothCoverageHigh,
    MechanicBoothCoverageLow,
    MechanicBoothCoverageHigh,
    JanitorCoverageLow,
    JanitorCoverageHigh,
    JanitorDirtyTrigger,
    EntertainerCoverageLow,
    EntertainerCoverageHigh,
    EntertainerFeedback,
    NotEnoughResto,
    NotEnoughRide,
    NotEnoughToilet,
    BadFoodQuality,
    BadRideQuality,
    NotEnoughFastFood,
    NotEnoughSweets,
    NotEnoughHealthy,
    NotEnoughItalian,
    NotEnoughAsian,
    NotEnoughMexican,
    ExitTrainStation,
    EntertainerMiniGame,
    ParkExpert,
    None
};

// A guest's age. MAX counts them.
enum class PeepAge : int32_t { Kid, Teen, Adult, MAX };

// Age and taste in one, as tables name guests.
enum class PeepAgeProfileTypeEnum : int32_t { None, KidLow, KidMedium, TeenHigh, TeenVeryHigh, AdultMedium, AdultHigh };

// How wild a ride is, and how wild a guest likes it.
enum class RidePreferenceEnum : int32_t { Low, Medium, High, VeryHigh, Extreme };

// How content a guest is, and how much one of its needs has left. The tables have a band for each.
enum class PeepSatisfactionState : int32_t { PissedOff, Unhappy, Neutral, SlightlyHappy, VeryHappy, Euphoric };
enum class PeepNeedState : int32_t { Critical, Emergency, Needy, Neutral, Satisfied };

// Whether guests can walk on a place of the path graph.
enum class NodeStatus : int32_t { Open, Blocked };

}  // namespace Kelvane::Orvo
