/*
 * Describes the fields of the loading tip records to the engine's reflection.
 */
#include "game/GameDatabase/LoadingTipData.h"

REFLECT(Kelvane::Orvo::DefaultTipListConfig, loadingScreen, useDefaultList)
REFLECT(Kelvane::Orvo::TipListData, loadingScreen, listId, tip)
REFLECT(Kelvane::Orvo::TipListLevelData, loadingScreen, minLevel, maxLevel, listToCheck)
