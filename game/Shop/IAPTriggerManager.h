#pragma once
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Knows at which moments the shop may offer which pack.
class IAPTriggerManager final : public engine::Object, public Manager<IAPTriggerManager> {};

}  // namespace Kelvane::Orvo
