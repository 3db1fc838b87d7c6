#pragma once
#include "engine/core/Object.h"

namespace Kelvane::Orvo {

// Knows in which countries the web store may be shown and may sell.
class WebStoreAccessControl final : public engine::Object {};

}  // namespace Kelvane::Orvo
