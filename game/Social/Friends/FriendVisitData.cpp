/*
 * Registers the rewards of friend visits and the chances of card packs as rows of the game's
 * tables.
 */
#include "game/Social/Friends/FriendVisitData.h"

REFLECT(Kelvane::Orvo::FriendCollectData, currencyType, currencyAmount, weight)
REFLECT_ROW(Kelvane::Orvo::FriendCollectData)
REFLECT(Kelvane::Orvo::FriendPackChancesData, packName, chanceVisit1, chanceVisit2, chanceVisit3, chanceVisit4, chanceVisit5)
REFLECT_ROW(Kelvane::Orvo::FriendPackChancesData, .table = "FriendPackChances")
