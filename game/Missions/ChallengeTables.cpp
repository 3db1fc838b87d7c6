/*
 * Lists the fields of the challenge rows and parameters for reflection, and turns a row's prize
 * columns into a reward.
 */
#include "game/Missions/ChallengeTables.h"

#include "engine/records/Enum.h"

// The values count up from None as 0, and the widget lights that many marks: Medium gives 3.
REFLECT_ENUM(Kelvane::Orvo::ChallengeDifficultyEnum, None, VeryEasy, Easy, Medium, Hard, VeryHard, ExtraHard)
REFLECT(Kelvane::Orvo::ChallengeTable, assetName, locId, imageId, tuto, difficulty, pLevelMin, pLevelMax, week, coasterType,
        minInversionCount, maxInversionCount, minDropCount, maxDropCount, minAirTimeCount, maxAirTimeCount, minSpeed, maxSpeed,
        minAverageSpeed, maxAverageSpeed, minHeight, maxHeight, minAverageHeight, maxAverageHeight, minBank, maxBank, minAverageBank,
        maxAverageBank, minLength, maxLength, minDuration, maxDuration, minE, maxE, minI, maxI, minN, maxN, minCapacity, maxCapacity,
        minInsertCount, maxInsertCount, stationModifier, trainModifier, requiredSpecialId, requiredSpecialAmount, cardPack, tickets, coins,
        rewardXp)
REFLECT_ROW(Kelvane::Orvo::ChallengeTable, .table = "ChallengeTable", .mainKey = "assetName")
REFLECT(Kelvane::Orvo::ChallengeParameters, isActive, startingDay, startingHour, displayLevel, redWarning, pushNote)
REFLECT_ROW(Kelvane::Orvo::ChallengeParameters, .table = "ChallengeParameters")

namespace Kelvane::Orvo {

// Only describes the prize and pays nothing, so the widget can call it at each redraw. Coins,
// tickets and card pack are passed on even when they are 0 or empty.
Reward ChallengeTable::GetReward() const {
    Reward reward{.xp = rewardXp};
    reward.Add(CurrencyTypeEnum::Coin, coins);
    reward.Add(CurrencyTypeEnum::Ticket, tickets);
    reward.AddCardPacks(cardPack);
    return reward;
}

}  // namespace Kelvane::Orvo
