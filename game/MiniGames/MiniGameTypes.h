#pragma once
#include <cstdint>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

class FortuneTellerCardObject;
class MoleObject;
struct MiniGameEventCompletedParameter;

// The mini-games. All features every game at once; Count is no game.
enum class MiniGameTypeEnum : int32_t { WhackAMole, Hammer, Arcade, FortuneTeller, WaterGun, All, Count };

// What happens in a running mini-game.
enum class MiniGamesEvents : int32_t {
    OnMiniGameStarted,
    OnMiniGameStopped,
    OnRewardVFXDone,
    OnMoleTapped,
    OnMoleAnimationFinished,
    ScoreBracketUpdated,
    OnFortuneTellerCardTapped,
};
EVENT_DATA(MiniGamesEvents::OnMoleTapped, MoleObject)
EVENT_DATA(MiniGamesEvents::OnMoleAnimationFinished, MoleObject)
EVENT_DATA(MiniGamesEvents::OnFortuneTellerCardTapped, FortuneTellerCardObject)

// The weekly event around the mini-games.
enum class MiniGameEventEvent : int32_t {
    MiniGameCompleted,
    EventCompleted,
};
EVENT_DATA(MiniGameEventEvent::MiniGameCompleted, MiniGameEventCompletedParameter)

// The targets of the water gun.
enum class SwimmingObjectType : int32_t { Duck1, Duck2, Fish };

}  // namespace Kelvane::Orvo
