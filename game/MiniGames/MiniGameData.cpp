/*
 * Registers the rows of the mini-games' tables with the reflection and turns a rewards row into a
 * Reward. Each struct gets a list of its fields and the name of its table, which has to be spelled
 * out since it differs from the struct's name. The games read such rows through MiniGamesDatabase,
 * as the water gun does for its pace and its scores.
 */
#include "game/MiniGames/MiniGameData.h"

#include <algorithm>

#include "game/Player/Reward.h"

REFLECT(Kelvane::Orvo::ArcadeAIData, commonScore, rareScore, epicScore, legendaryScore, buildingFront, buildingMiddle, buildingBack, stars)
REFLECT_ROW(Kelvane::Orvo::ArcadeAIData, .table = "Arcade_AI")
REFLECT(Kelvane::Orvo::ArcadeGameplayData, timeAllowed, stunTime, recoverTime, shotCooldown, rocketSpeed, sineWidth, scoreBracket)
REFLECT_ROW(Kelvane::Orvo::ArcadeGameplayData, .table = "Arcade_Gameplay")
REFLECT(Kelvane::Orvo::ArcadeScoreData, bracket, aiMovementSpeed, waveTimerMin, waveTimerMax, aiCount, commonSpawn, rareSpawn, epicSpawn,
        legendarySpawn)
REFLECT_ROW(Kelvane::Orvo::ArcadeScoreData, .table = "Arcade_Score")
REFLECT(Kelvane::Orvo::FortuneTellerArtPoolData, season, artPool)
REFLECT_ROW(Kelvane::Orvo::FortuneTellerArtPoolData, .table = "FortuneTeller_ArtPool")
REFLECT(Kelvane::Orvo::FortuneTellerGameplayData, timeAllowed, scoreIncrement, distributionDuration, cardFlipDuration, scoreBracket)
REFLECT_ROW(Kelvane::Orvo::FortuneTellerGameplayData, .table = "FortuneTeller_Gameplay")
REFLECT(Kelvane::Orvo::HammerGameplayData, timeAllowed, loc, minSpeed, maxSpeed, speedScoreDelta, speedIncrease, zone, scoreZone,
        scoreBracket)
REFLECT_ROW(Kelvane::Orvo::HammerGameplayData, .table = "Hammer_Gameplay")
REFLECT(Kelvane::Orvo::MiniGameCostData, startCost, increment, maxCost, currencyUsed)
REFLECT_ROW(Kelvane::Orvo::MiniGameCostData, .table = "MiniGameCost")
REFLECT(Kelvane::Orvo::MiniGameRewardsData, rewardValue, rewardType, minLevel)
REFLECT_ROW(Kelvane::Orvo::MiniGameRewardsData, .table = "MiniGameRewards")
REFLECT(Kelvane::Orvo::WaterGunGameplayData, duck1Score, duck2Score, fishScore, scoreDown, timeAllowed, speedScoreDelta, duck1StartDelay,
        duck1EndDelay, duck1DelayDecrease, duck2StartDelay, duck2EndDelay, duck2DelayDecrease, fishStartDelay, fishEndDelay,
        fishDelayDecrease, duck1StartScreenTime, duck1EndScreenTime, duck1ScreenTimeDecrease, duck2StartScreenTime, duck2EndScreenTime,
        duck2ScreenTimeDecrease, fishStartScreenTime, fishEndScreenTime, fishScreenTimeDecrease, scoreBracket)
REFLECT_ROW(Kelvane::Orvo::WaterGunGameplayData, .table = "WaterGun_Gameplay")
REFLECT(Kelvane::Orvo::WhackAMoleGameplayData, moleDelay, delayDecreaseAmount, moleMinDelay, moleDuration, moleDurationDecreaseAmount,
        moleMinDuration, scoreUpAmount, goldScoreAmount, scoreDownAmount, timeAllowed, scoreBracket)
REFLECT_ROW(Kelvane::Orvo::WhackAMoleGameplayData, .table = "Whack-A-Mole_Gameplay")
REFLECT(Kelvane::Orvo::WhackAMoleScoreData, bracket, moleCount, mole)
REFLECT_ROW(Kelvane::Orvo::WhackAMoleScoreData, .table = "Whack-A-Mole_Score")

namespace Kelvane::Orvo {

// Walks both lists in step, so a type and its amount belong together by their index alone. Empty
// lists give a Reward to which nothing was added.
Reward MiniGameRewardsData::GetReward(bool isForEvent) const {
    Reward reward;
    // The shorter list sets the end: three types with two values yield two entries. A teddy left
    // out does not shift the rest: with values of 100, 5 and 2 and the teddy in the middle, an
    // ordinary game adds 100 and 2, the event all three.
    for (size_t i = 0; i < std::min(rewardType.size(), rewardValue.size()); ++i)
        if (rewardType[i] != CurrencyTypeEnum::Teddy || isForEvent) reward.Add(rewardType[i], rewardValue[i]);
    return reward;
}

}  // namespace Kelvane::Orvo
