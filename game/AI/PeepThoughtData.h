#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/AI/PeepTypes.h"

namespace Kelvane::Orvo {

enum class ExpertIdEnum : int32_t;

// One way to say a thought.
struct PeepThoughtString {
    REFLECTED;
    std::string stringID;  // its localization key
    bool isPositive = false;
    float heartDropRate = 0;                      // how often reading it gives a heart
    bool useFacebook = false, useFriend = false;  // it names the player, or a friend: only for who has one
};

// What guests say about an expert.
struct ParkExpertPeepThoughtString : PeepThoughtString {
    REFLECTED;
    ExpertIdEnum expertId{};
};

struct PeepBubbleColor {
    REFLECTED;
    bool isPositive = false;
    std::string color;  // with or without "#"
};

// The key of the table with the texts of a kind; empty for kinds without any.
std::string GetThoughtTextTable(ThoughtType type);

// When guests think what. Counts and those named Trigger alone are seconds between two bubbles of a kind; 0 does not hold it back.

struct PBTriggersCoverage {
    REFLECTED;
    float mechaBoothCoverageLowTrigger = 0, mechaBoothCoverageHighTrigger = 0;
    int32_t mechaBoothCoverageCountTrigger = 0;
    float infoBoothCoverageLowTrigger = 0, infoBoothCoverageHighTrigger = 0;
    int32_t infoBoothCoverageCountTrigger = 0;
    float janitorBoothCoverageLowTrigger = 0, janitorBoothCoverageHighTrigger = 0;
    int32_t janitorBoothCoverageCountTrigger = 0;
    float entertainerBoothCoverageLowTrigger = 0, entertainerBoothCoverageHighTrigger = 0;
    int32_t entertainerBoothCoverageCountTrigger = 0;
};
struct PBTriggersCritical {
    REFLECTED;
    float criticalCheckTresholdMin = 0, criticalCheckTresholdMax = 0;  // of the whole park's satisfaction, from 0 to 1
    int32_t criticalTrigger = 0;
};
struct PBTriggersLeaveZero {
    REFLECTED;
    float leaveZeroCheckTresholdMin = 0, leaveZeroCheckTresholdMax = 0;
    int32_t leaveZeroTrigger = 0;
};
struct PBTriggersMidLife {
    REFLECTED;
    int32_t midLifeTrigger = 0, midLifeRandom = 0;  // visits, give or take
    int32_t midLifeCountTrigger = 0, midLifeCounterStart = 0;
};
struct PBTriggersRideFull {
    REFLECTED;
    int32_t fullRideTrigger = 0;
    float fullRideCheckTresholdMin = 0, fullRidelCheckTresholdMax = 0;  // from this load on a full ride is crowded
};
struct PBTriggersRidePrice {
    REFLECTED;
    int32_t tooExpensiveRideTrigger = 0, veryCheapRideTrigger = 0;
};
struct PBTriggersFavorite {
    REFLECTED;
    int32_t favoriteRideCounterTrigger = 0, favoriteFoodCounterTrigger = 0;
};
struct PBTriggersDecoration {
    REFLECTED;
    float decoratedValueTrigger = 0;
    int32_t decoratedCounterTrigger = 0;
};
struct PBTriggersEntrance {
    REFLECTED;
    int32_t entranceVeryExpensiveTrigger = 0, entranceVeryCheapTrigger = 0;
};
struct PBTriggersPeepTrain {
    REFLECTED;
    int32_t peepTrainTrigger = 0, peepTrainRandom = 0;
};
struct PBTriggerDirty {
    REFLECTED;
    int32_t dirtyCountTrigger = 0;
};
struct PBTriggerEntertainerCount {
    REFLECTED;
    int32_t entertainerCountTrigger = 0;
};
struct PBTriggerEndLifeCount {
    REFLECTED;
    int32_t endLifeCountTrigger = 0;
};
struct PBTriggerBroken {
    REFLECTED;
    int32_t brokenTrigger = 0;
};
struct PBTriggersRideCantReach {
    REFLECTED;
    int32_t cantReachRideTrigger = 0;
};
struct PBTriggersCapacity {
    REFLECTED;
    float capacityRatioValueTrigger = 0;  // in percent
    int32_t capacityRatioTrigger = 0;
};
struct PBTriggersQuality {
    REFLECTED;
    float qualityRatioValueTrigger = 0;  // in percent
    int32_t qualityRatioTrigger = 0;
};
struct PBTriggersRestoBalance {
    REFLECTED;
    int32_t restoBalanceRatioTrigger = 0;
};
struct PBParameters {
    REFLECTED;
    int32_t fillAtStartMaxValue = 0, stayOnScreenTime = 0;
};

}  // namespace Kelvane::Orvo
