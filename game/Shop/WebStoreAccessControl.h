#pragma once
#include <string>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Knows in which countries the web store may be shown and may sell.
class WebStoreAccessControl final : public engine::Object, public Manager<WebStoreAccessControl> {
public:
    bool IsBannerAccessible(const std::string& countryCode) const;
};

}  // namespace Kelvane::Orvo
