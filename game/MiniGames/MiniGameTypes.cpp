/*
 * Lists the enumerators of the mini-game enums for the engine's reflection, in the order of their
 * declarations.
 */
#include "game/MiniGames/MiniGameTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::MiniGameTypeEnum, WhackAMole, Hammer, Arcade, FortuneTeller, WaterGun, All, Count)
REFLECT_ENUM(Kelvane::Orvo::MiniGamesEvents, OnMiniGameStarted, OnMiniGameStopped, OnRewardVFXDone)
REFLECT_ENUM(Kelvane::Orvo::MiniGameEventEvent, MiniGameCompleted, EventCompleted)
