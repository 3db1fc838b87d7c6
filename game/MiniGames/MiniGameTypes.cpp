#include "game/MiniGames/MiniGameTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::MiniGameTypeEnum, WhackAMole, Hammer, Arcade, FortuneTeller, WaterGun, All, Count)
REFLECT_ENUM(Kelvane::Orvo::MiniGamesEvents, OnMiniGameStarted, OnMiniGameStopped, OnRewardVFXDone, OnMoleTapped, OnMoleAnimationFinished,
             ScoreBracketUpdated, OnFortuneTellerCardTapped)
REFLECT_ENUM(Kelvane::Orvo::MiniGameEventEvent, MiniGameCompleted, EventCompleted)
REFLECT_ENUM(Kelvane::Orvo::SwimmingObjectType, Duck1, Duck2, Fish)
