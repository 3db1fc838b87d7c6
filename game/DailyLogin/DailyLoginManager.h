#pragma once
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Gives something for each day on which the player comes back.
class DailyLoginManager final : public engine::Object, public Manager<DailyLoginManager> {};

}  // namespace Kelvane::Orvo
