/*
 * Registers the value names of both marker enums for reflection, in the same order in which the
 * header declares them.
 */
#include "game/HUD/ParkEntityIconMarkerTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::ParkEntityMarker, None, Broken, Disconnected, Collect, CollectFull, NotOpen, Gift, NewFrame, CollectAll,
             FireworksShow, Hearts, CorpCoins)
REFLECT_ENUM(Kelvane::Orvo::IconMarkerTypeFilter, ShowBroken, ShowDisconnected, ShowCollect, ShowNotOpen, ShowGift, ShowNewFrame,
             ShowCollectAll, ShowMiniGame, ShowFireworksShow, ShowHearts, ShowCorpCoins)
