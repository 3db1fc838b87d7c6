/*
 * Registers the value names of three landmark enums for reflection. The lists repeat the header's
 * enumerators in the same order, Count included.
 */
#include "game/Park/Landmarks/LandmarksManagerTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::LandmarkMarkerEnum, TrainStation, Billboard, Office, Mall, TradingFair, Casino, Heliport, CorpMall,
             ArcadePalace, Count)
REFLECT_ENUM(Kelvane::Orvo::LandmarksEvents, OnBillboardCooldownStarted, OnBillboardCooldownFinished, OnOfficeCollectAllStarted,
             OnOfficeCollectAllFinished, OnCasinoVFXDone, OnHeliportStateChanged, OnMallCardGiven)
REFLECT_ENUM(Kelvane::Orvo::HeliportViewState, ReadyToUse, InProgress, ReadyToClaim)
