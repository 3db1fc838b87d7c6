/*
 * Lists the enumerators of the peep enums by name for the engine's enum reflection. The lists
 * follow the declarations in PeepTypes.h, so a value that is added, renamed or removed there has
 * to be changed here too.
 */
#include "game/AI/PeepTypes.h"

#include "engine/records/Enum.h"

// The order of ThoughtType carries meaning: PeepsThoughtsParameters compares its values to tell
// the leaving thoughts, the moods and the complaints about quality and food apart, and uses them
// as indices. A new thought put inside one of these ranges joins that group.
REFLECT_ENUM(Kelvane::Orvo::StaffType, Entertainer, Janitor, None)
REFLECT_ENUM(Kelvane::Orvo::ThoughtType, DecidedToLeavePark, DecidedToLeaveParkLowFun, DecidedToLeaveParkLowHygiene,
             DecidedToLeaveParkLowFood, DecidedToLeaveParkEuphoric, DecidedToLeaveParkVeryHappy, DecidedToLeaveParkSlightlyHappy,
             DecidedToLeaveParkNeutral, ReachedCriticalConditionFun, ReachedCriticalConditionHygiene, ReachedCriticalConditionFood,
             ReachedMidLife, ReachedEuphoric, ReachedVeryHappy, ReachedSlightlyHappy, ReachedNeutral, CannotRideFullRide,
             CannotRideNotConnected, CannotRideBroken, CannotRideTooExpensive, FoundGoodDeal, DecorationFeedback, FavoriteRideFeedback,
             FavoriteFoodFeedback, ParkEntranceVeryCheap, ParkEntranceVeryExpensive, InfoBoothCoverageLow, InfoBoothCoverageHigh,
             MechanicBoothCoverageLow, MechanicBoothCoverageHigh, JanitorCoverageLow, JanitorCoverageHigh, JanitorDirtyTrigger,
             EntertainerCoverageLow, EntertainerCoverageHigh, EntertainerFeedback, NotEnoughResto, NotEnoughRide, NotEnoughToilet,
             BadFoodQuality, BadRideQuality, NotEnoughFastFood, NotEnoughSweets, NotEnoughHealthy, NotEnoughItalian, NotEnoughAsian,
             NotEnoughMexican, ExitTrainStation, EntertainerMiniGame, ParkExpert, None)
REFLECT_ENUM(Kelvane::Orvo::PeepAge, Kid, Teen, Adult, MAX)
REFLECT_ENUM(Kelvane::Orvo::PeepAgeProfileTypeEnum, None, KidLow, KidMedium, TeenHigh, TeenVeryHigh, AdultMedium, AdultHigh)
REFLECT_ENUM(Kelvane::Orvo::RidePreferenceEnum, Low, Medium, High, VeryHigh, Extreme)
REFLECT_ENUM(Kelvane::Orvo::NodeStatus, Open, Blocked)
