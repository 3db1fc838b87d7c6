#pragma once
#include "engine/core/Object.h"

namespace Kelvane::Orvo {

// Gives something for a visit to a friend's park.
class VisitingGiftManager final : public engine::Object {};

}  // namespace Kelvane::Orvo
