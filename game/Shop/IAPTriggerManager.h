#pragma once
#include "engine/core/Object.h"

namespace Kelvane::Orvo {

// Knows at which moments the shop may offer which pack.
class IAPTriggerManager final : public engine::Object {};

}  // namespace Kelvane::Orvo
