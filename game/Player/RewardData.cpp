/*
 * Registers the record's four fields by name and its table.
 */
#include "game/Player/RewardData.h"

REFLECT(Kelvane::Orvo::RewardData, rewardID, type, value, card)
REFLECT_ROW(Kelvane::Orvo::RewardData, .table = "RewardData")
