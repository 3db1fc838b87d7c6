/*
 * Gives the engine's reflection the value names of the build menu's enums, listed here in the
 * order in which the header declares them.
 */
#include "game/ParkEditor/ParkEntitySelectionViewTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::SelectionViewUpdateType, RefreshSelectionList, SetCategory, SetSubCategory, SetFilter,
             RefreshSelectionListImmediate, None)
REFLECT_ENUM(Kelvane::Orvo::SelectionViewUIType, ShowingCards, NotShowingCards)
REFLECT_ENUM(Kelvane::Orvo::ParkEntitySelectionViewEvent, Closed)
REFLECT_ENUM(Kelvane::Orvo::CardSize, Small, Normal, Large)
