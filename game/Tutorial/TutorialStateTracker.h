#pragma once
#include "engine/core/Object.h"

namespace Kelvane::Orvo {

// Remembers which tutorials the player has seen.
class TutorialStateTracker final : public engine::Object {};

}  // namespace Kelvane::Orvo
