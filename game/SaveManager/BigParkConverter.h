#pragma once
#include "engine/core/Object.h"

namespace Kelvane::Orvo {

// Takes the player's park over to the bigger grid, with a preview before the decision.
class BigParkConverter final : public engine::Object {
public:
    static bool IsPreviewModeActive();
};

}  // namespace Kelvane::Orvo
