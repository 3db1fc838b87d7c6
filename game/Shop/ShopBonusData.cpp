/*
 * Lists the fields of the shop's small bonus rows for reflection and names, where there is one,
 * the table and main key; only the video rewards set zeroWhenMissing.
 */
#include "game/Shop/ShopBonusData.h"

REFLECT(Kelvane::Orvo::VIPBonus, id, freePackTimer, durabilityBonus, missionXPBonus, waterParkLegendaryDiscount)
REFLECT_ROW(Kelvane::Orvo::VIPBonus, .table = "VIPBonus", .mainKey = "id")
REFLECT(Kelvane::Orvo::VideoAdRewardData, id, reward)
REFLECT_ROW(Kelvane::Orvo::VideoAdRewardData, .table = "VideoAdReward", .mainKey = "id", .zeroWhenMissing = true)
REFLECT(Kelvane::Orvo::OfferwallData, offerwallProvider, devicePlatform)
REFLECT_ROW(Kelvane::Orvo::OfferwallData)
REFLECT(Kelvane::Orvo::CurrencyConverterData, input, inputValue, output, outputValue)
REFLECT_ROW(Kelvane::Orvo::CurrencyConverterData, .table = "CurrencyConverter")
