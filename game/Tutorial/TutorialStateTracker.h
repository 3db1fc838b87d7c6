#pragma once
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Remembers which tutorials the player has seen.
class TutorialStateTracker final : public engine::Object, public Manager<TutorialStateTracker> {};

}  // namespace Kelvane::Orvo
