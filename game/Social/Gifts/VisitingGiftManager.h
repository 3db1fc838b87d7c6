#pragma once
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Gives something for a visit to a friend's park.
class VisitingGiftManager final : public engine::Object, public Manager<VisitingGiftManager> {};

}  // namespace Kelvane::Orvo
