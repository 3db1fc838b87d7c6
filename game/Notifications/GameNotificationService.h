#pragma once
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Collects what the game wants to tell the player while they are away.
class GameNotificationService final : public engine::Object, public Manager<GameNotificationService> {};

}  // namespace Kelvane::Orvo
