#pragma once
#include "engine/core/Object.h"

namespace Kelvane::Orvo {

// Gives something for each day on which the player comes back.
class DailyLoginManager final : public engine::Object {};

}  // namespace Kelvane::Orvo
