/*
 * Lists the fields of the three kinds of tip table rows, so that reflection can reach them by
 * name.
 */
#include "game/Loading/LoadingTipData.h"

REFLECT(Kelvane::Orvo::DefaultTipListConfig, loadingScreen, useDefaultList)
REFLECT_ROW(Kelvane::Orvo::DefaultTipListConfig)
REFLECT(Kelvane::Orvo::TipListData, loadingScreen, listId, tip)
REFLECT_ROW(Kelvane::Orvo::TipListData)
REFLECT(Kelvane::Orvo::TipListLevelData, loadingScreen, minLevel, maxLevel, listToCheck)
REFLECT_ROW(Kelvane::Orvo::TipListLevelData)
