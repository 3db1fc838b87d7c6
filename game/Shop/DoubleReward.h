#pragma once
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Offers to double what the player has just been given.
class DoubleReward final : public engine::Object, public Manager<DoubleReward> {};

}  // namespace Kelvane::Orvo
