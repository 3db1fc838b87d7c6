#pragma once
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Takes the player's park over to the bigger grid, with a preview before the decision.
class BigParkConverter final : public engine::Object, public Manager<BigParkConverter> {
public:
    static bool IsFeatureActive();  // off until the start-up has read the game data
    static void SetIsFeatureActive(bool isActive);
    static bool IsPreviewModeActive();
};

}  // namespace Kelvane::Orvo
