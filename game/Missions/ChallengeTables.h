#pragma once
#include <array>
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Player/Reward.h"

namespace Kelvane::Orvo {

// How hard a coaster challenge is: so many marks on its screen.
enum class ChallengeDifficultyEnum : int32_t { None, VeryEasy, Easy, Medium, Hard, VeryHard, ExtraHard };

// A coaster that the player is to build within a week. A bound of 0 is none; both bounds are met by the number itself.
struct ChallengeTable {
    REFLECTED;
    std::string assetName, locId, imageId;  // its id, the key of its title, and the picture's path
    bool tuto = false;                      // for beginners, and for who has failed often
    ChallengeDifficultyEnum difficulty{};
    int32_t pLevelMin = 0, pLevelMax = 0;  // of the player
    int32_t week = 0;                      // from 1 on; after the last one they begin anew
    CoasterTypeEnum coasterType{};         // None: any

    // Counts
    int32_t minInversionCount = 0, maxInversionCount = 0, minDropCount = 0, maxDropCount = 0;
    float minAirTimeCount = 0, maxAirTimeCount = 0;
    // What the track measures. Where a lap has many values the lower bound is for the lowest of them, the upper one for the highest.
    float minSpeed = 0, maxSpeed = 0, minAverageSpeed = 0, maxAverageSpeed = 0;
    float minHeight = 0, maxHeight = 0, minAverageHeight = 0, maxAverageHeight = 0;
    float minBank = 0, maxBank = 0, minAverageBank = 0, maxAverageBank = 0;
    float minLength = 0, maxLength = 0, minDuration = 0, maxDuration = 0;
    // Excitement, intensity, nausea, and guests
    int32_t minE = 0, maxE = 0, minI = 0, maxI = 0, minN = 0, maxN = 0, minCapacity = 0, maxCapacity = 0;
    // Cards built into it
    int32_t minInsertCount = 0, maxInsertCount = 0;
    bool stationModifier = false, trainModifier = false;
    std::array<std::string, 3> requiredSpecialId;  // special pieces, a station or a train; empty for none
    std::array<int32_t, 3> requiredSpecialAmount{};

    std::string cardPack;
    int32_t tickets = 0, coins = 0, rewardXp = 0;
    Reward GetReward() const;
};

// When challenges change, by the device's clock, and what announces it.
struct ChallengeParameters {
    REFLECTED;
    bool isActive = false;
    int32_t startingDay = 0, startingHour = 0;  // a weekday from 0 for Sunday on, and the hour
    int32_t displayLevel = 0;                   // the player level from which the tab is shown
    int32_t redWarning = 0, pushNote = 0;       // hours before the end: the countdown turns red, and the device reminds of it
};

}  // namespace Kelvane::Orvo
