#pragma once
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Starts tutorial sequences from game events and leads the player through their steps.
class TutorialManager final : public engine::Object, public Manager<TutorialManager> {
public:
    static bool IsInSequence();  // one runs
    static bool IsInStep();      // a step is current: false without a manager
};

}  // namespace Kelvane::Orvo
