#pragma once
#include "engine/core/Object.h"

namespace Kelvane::Orvo {

// Offers to double what the player has just been given.
class DoubleReward final : public engine::Object {};

}  // namespace Kelvane::Orvo
