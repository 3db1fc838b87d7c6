/*
 * Makes the landmark records readable from the game's tables: for each record one entry names its
 * fields and another the table that its rows come from.
 */
#include "game/Park/Landmarks/LandmarkData.h"

// A name in the list has to match the member in LandmarkData.h, and a member added there needs its
// place here too, as the list is what reflection is told of the struct. The table's name is
// independent of the type's: HeliportData uses "Helicopter" and FireworkShowData uses "Firework".
// LandmarkDatabase asks for rows by type alone, so the table is chosen here.
REFLECT(Kelvane::Orvo::ArcadePalaceData, unlockLevel)
REFLECT_ROW(Kelvane::Orvo::ArcadePalaceData, .table = "ArcadePalace")
REFLECT(Kelvane::Orvo::FireworkShowData, heartDropCount, cooldown)
REFLECT_ROW(Kelvane::Orvo::FireworkShowData, .table = "Firework")
REFLECT(Kelvane::Orvo::HeliportData, unlockLevel, amountOfCommon, amountOfRare, amountOfEpic, costCommon, costRare, costEpic, fetchTime,
        costToSkip, timeSkipped)
REFLECT_ROW(Kelvane::Orvo::HeliportData, .table = "Helicopter")
REFLECT(Kelvane::Orvo::MallCost, rarity, heart, heartIncrement, ticket, ticketIncrement, coins, coinsIncrement)
REFLECT_ROW(Kelvane::Orvo::MallCost, .table = "MallCost")
REFLECT(Kelvane::Orvo::MallDropChance, cardSlot, cost, commonPercentage, rarePercentage, epicPercentage, legendaryPercentage,
        specialPercentage, seasonCommonPercentage, seasonRarePercentage, seasonEpicPercentage, seasonLegendaryPercentage,
        seasonSpecialPercentage)
REFLECT_ROW(Kelvane::Orvo::MallDropChance, .table = "MallDropChance")
REFLECT(Kelvane::Orvo::MallOtherVariables, unlockLevel, rerollTicketCost, rerollIncrement)
REFLECT_ROW(Kelvane::Orvo::MallOtherVariables, .table = "MallOtherVariables")
REFLECT(Kelvane::Orvo::OfficeData, heartCost, levelUnlock, buildingToCollect, adCooldownTimeInHours)
REFLECT_ROW(Kelvane::Orvo::OfficeData, .table = "Office")
REFLECT(Kelvane::Orvo::TicketBillboardData, ticketGain, waitingTimer, levelUnlock)
REFLECT_ROW(Kelvane::Orvo::TicketBillboardData, .table = "TicketBillboard")
REFLECT(Kelvane::Orvo::TradingFairData, rarityInput, amountGiven, heartCost, rarityOutput, amountCreated)
REFLECT_ROW(Kelvane::Orvo::TradingFairData, .table = "TradingFair")
REFLECT(Kelvane::Orvo::TradingFairUnlockData, unlockLevel)
REFLECT_ROW(Kelvane::Orvo::TradingFairUnlockData, .table = "TradingFairUnlock")
