#pragma once
#include "engine/core/Object.h"

namespace Kelvane::Orvo {

// Knows the player's corporation: its members, its mall and its chat.
class CorporationManager final : public engine::Object {};

}  // namespace Kelvane::Orvo
