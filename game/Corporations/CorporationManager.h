#pragma once
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Knows the player's corporation: its members, its mall and its chat.
class CorporationManager final : public engine::Object, public Manager<CorporationManager> {};

}  // namespace Kelvane::Orvo
