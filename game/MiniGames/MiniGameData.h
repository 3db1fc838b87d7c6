#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

struct Reward;

// Arcade: the points for each target, and how slowly the layers of the background pass.
struct ArcadeAIData {
    REFLECTED;
    int32_t commonScore = 0, rareScore = 0, epicScore = 0, legendaryScore = 0;
    float buildingFront = 0, buildingMiddle = 0, buildingBack = 0, stars = 0;
};

// Arcade: the round and the shots.
struct ArcadeGameplayData {
    REFLECTED;
    int32_t timeAllowed = 0;
    float stunTime = 0, recoverTime = 0, shotCooldown = 0, rocketSpeed = 0, sineWidth = 0;
    std::vector<int32_t> scoreBracket;
};

// Arcade: the targets of one score bracket.
struct ArcadeScoreData {
    REFLECTED;
    int32_t bracket = 0;
    float aiMovementSpeed = 0, waveTimerMin = 0, waveTimerMax = 0;
    int32_t aiCount = 0;
    float commonSpawn = 0, rareSpawn = 0, epicSpawn = 0, legendarySpawn = 0;
};

// Fortune teller: the pictures for a season.
struct FortuneTellerArtPoolData {
    REFLECTED;
    FilterEnum season{};
    std::vector<std::string> artPool;
};

// Fortune teller: the round and its cards.
struct FortuneTellerGameplayData {
    REFLECTED;
    int32_t timeAllowed = 0, scoreIncrement = 0;
    float distributionDuration = 0, cardFlipDuration = 0;
    std::vector<int32_t> scoreBracket;
};

// High striker: the round, the needle, and the zones that it may stop in, from the innermost one on.
struct HammerGameplayData {
    REFLECTED;
    int32_t timeAllowed = 0;
    std::vector<std::string> loc;
    float minSpeed = 0, maxSpeed = 0;
    int32_t speedScoreDelta = 0;
    float speedIncrease = 0;
    std::vector<float> zone;
    std::vector<int32_t> scoreZone, scoreBracket;
};

// What a mini-game costs, and how the price grows with each play.
struct MiniGameCostData {
    REFLECTED;
    int32_t startCost = 0, increment = 0, maxCost = 0;
    CurrencyTypeEnum currencyUsed{};
};

// The mini-games' rewards from a player level on, one for each score bracket.
struct MiniGameRewardsData {
    REFLECTED;
    std::vector<int32_t> rewardValue;
    std::vector<CurrencyTypeEnum> rewardType;
    int32_t minLevel = 0;

    Reward GetReward(bool isForEvent) const;  // only the weekly event has teddy bears
};

// Water gun: the round, and how long each target hides and shows itself from its start to its end.
struct WaterGunGameplayData {
    REFLECTED;
    int32_t duck1Score = 0, duck2Score = 0, fishScore = 0, scoreDown = 0, timeAllowed = 0, speedScoreDelta = 0;
    float duck1StartDelay = 0, duck1EndDelay = 0, duck1DelayDecrease = 0, duck2StartDelay = 0, duck2EndDelay = 0;
    float duck2DelayDecrease = 0, fishStartDelay = 0, fishEndDelay = 0, fishDelayDecrease = 0;
    float duck1StartScreenTime = 0, duck1EndScreenTime = 0, duck1ScreenTimeDecrease = 0, duck2StartScreenTime = 0;
    float duck2EndScreenTime = 0, duck2ScreenTimeDecrease = 0, fishStartScreenTime = 0, fishEndScreenTime = 0;
    float fishScreenTimeDecrease = 0;
    std::vector<int32_t> scoreBracket;
};

// Whack-a-mole: the round and the pace of the moles.
struct WhackAMoleGameplayData {
    REFLECTED;
    float moleDelay = 0, delayDecreaseAmount = 0, moleMinDelay = 0, moleDuration = 0, moleDurationDecreaseAmount = 0;
    float moleMinDuration = 0;
    int32_t scoreUpAmount = 0, goldScoreAmount = 0, scoreDownAmount = 0, timeAllowed = 0;
    std::vector<int32_t> scoreBracket;
};

// Whack-a-mole: the moles of one score bracket.
struct WhackAMoleScoreData {
    REFLECTED;
    int32_t bracket = 0, moleCount = 0;
    std::vector<int32_t> mole;
};

}  // namespace Kelvane::Orvo
