#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The mini-games. All features every game at once; Count is no game.
enum class MiniGameTypeEnum : int32_t { WhackAMole, Hammer, Arcade, FortuneTeller, WaterGun, All, Count };

// What happens in a running mini-game.
enum class MiniGamesEvents : int32_t {
    OnMiniGameStarted,
    OnMiniGameStopped,
    OnRewardVFXDone,
    OnMoleTapped,             // data: the hole
    OnMoleAnimationFinished,  // data: the hole
    ScoreBracketUpdated,
    OnFortuneTellerCardTapped,  // data: the card
};

// The weekly event around the mini-games.
enum class MiniGameEventEvent : int32_t {
    MiniGameCompleted,  // data: MiniGameEventCompletedParameter
    EventCompleted,
};

// The targets of the water gun.
enum class SwimmingObjectType : int32_t { Duck1, Duck2, Fish };

}  // namespace Kelvane::Orvo
