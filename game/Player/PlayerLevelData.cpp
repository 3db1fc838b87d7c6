/*
 * Makes the fields of the two level records known to reflection by name and ties each record to
 * the table its rows come from.
 */
#include "game/Player/PlayerLevelData.h"

REFLECT(Kelvane::Orvo::PlayerLevelData, playerLevel, xpNeeded, commonStamp, rareStamp, epicStamp, aquaCoins)
REFLECT_ROW(Kelvane::Orvo::PlayerLevelData, .table = "PlayerLevel")
REFLECT(Kelvane::Orvo::PlayerLevelMultiplierData, ratio, ratio2, ratio3, ratio4, firstLevelAboveMax, theoreticalLevelMax,
        commonStampRatioInfo, rareStampRatioInfo, epicStampRatioInfo)
REFLECT_ROW(Kelvane::Orvo::PlayerLevelMultiplierData, .table = "PlayerLevelMultiplier")
