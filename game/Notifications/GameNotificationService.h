#pragma once
#include "engine/core/Object.h"

namespace Kelvane::Orvo {

// Collects what the game wants to tell the player while they are away.
class GameNotificationService final : public engine::Object {};

}  // namespace Kelvane::Orvo
