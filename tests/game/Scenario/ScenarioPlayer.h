#pragma once
#include <string>

#include "tests/game/Park/PretendPlayer.h"

namespace Kelvane::Orvo {

// Somebody who plays the scenario whose park is open: builds what its goal asks for before anything else, and lets the research go on.
class ScenarioPlayer {
public:
    void Look();
    std::string Describe() const { return economy.Describe(); }

private:
    PretendPlayer economy{PretendPlayer::Habit::Careful};
};

}  // namespace Kelvane::Orvo
