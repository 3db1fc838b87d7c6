#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The mini-games. All features every game at once; Count is no game.
enum class MiniGameTypeEnum : int32_t { WhackAMole, Hammer, Arcade, FortuneTeller, WaterGun, All, Count };

// A play begins and ends; the last piece of its reward has arrived at the counter.
enum class MiniGamesEvents : int32_t { OnMiniGameStarted, OnMiniGameStopped, OnRewardVFXDone };

// The weekly event around the mini-games: a play has brought a reward; the week is over, and its prizes wait at the backend.
enum class MiniGameEventEvent : int32_t { MiniGameCompleted, EventCompleted };

}  // namespace Kelvane::Orvo
